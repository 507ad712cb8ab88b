namespace Tarvo.Data;

public static class ListExtensions
{
    /// <summary>Puts a record in the place of the first one with the same key, or at the end.</summary>
    /// <returns>Whether it took the place of another.</returns>
    public static bool ReplaceOrAdd<T, TKey>(this List<T> list, T record, Func<T, TKey> keyOf)
    {
        var key = keyOf(record);
        var index = list.FindIndex(known => EqualityComparer<TKey>.Default.Equals(keyOf(known), key));
        if (index >= 0)
            list[index] = record;
        else
            list.Add(record);
        return index >= 0;
    }

    /// <summary>The same for each record that an answer has changed, if it names any.</summary>
    public static void Merge<T, TKey>(this List<T> list, IEnumerable<T>? changed, Func<T, TKey> keyOf)
    {
        foreach (var record in changed ?? [])
            list.ReplaceOrAdd(record, keyOf);
    }
}
