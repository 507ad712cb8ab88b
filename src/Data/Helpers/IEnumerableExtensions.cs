/*
 * Runs an action on each item in order, enumerating the sequence once.
 */
namespace Tarvo.Data;

public static class IEnumerableExtensions
{
    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (var item in sequence)
            action(item);
    }
}
