namespace Tarvo.Data;

public static class ListExtensions
{
    /// <summary>Replaces the first record that has the same key, or adds the record at the end.</summary>
    /// <returns>Whether it replaced another.</returns>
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

    /// <summary>Does the same for each record that a response has changed, if there are any.</summary>
    public static void Merge<T, TKey>(this List<T> list, IEnumerable<T>? changed, Func<T, TKey> keyOf)
    {
        foreach (var record in changed ?? [])
            list.ReplaceOrAdd(record, keyOf);
    }
}
