namespace Tarvo.Model.Master;

/// <summary>Finds rows by key. Keys, and the rows of a key, are in table order.</summary>
public sealed class MasterIndex<TKey, TValue>(bool nullMisses = false)
    where TKey : notnull
{
    static readonly TKey? _emptyKey = "" is TKey text ? text : default;

    Lazy<IReadOnlyDictionary<TKey, TValue>> _map = new(new OrderedDictionary<TKey, TValue>());

    public IReadOnlyDictionary<TKey, TValue> Map
    {
        get => _map.Value;
        internal set => _map = new(value);
    }

    /// <summary>Builds the map on first use, on whichever thread that is. Most tables aren't needed until long after the start.</summary>
    internal void BuildLater(Func<IReadOnlyDictionary<TKey, TValue>> build) => _map = new(build);

    /// <summary>Returns the index's own object for the key. If there is none, writes the given log line and returns null.</summary>
    public TValue? Get(TKey? key, Miss miss = default)
    {
        var asked = key is null && !nullMisses ? _emptyKey : key;
        if (asked is not null && Map.TryGetValue(asked, out var value))
            return value;
        miss.Write(key);
        return default;
    }

    /// <summary>Returns the values of these keys, in their order. Unknown keys are skipped.</summary>
    public IReadOnlyList<TValue> GetAll(IEnumerable<TKey>? keys)
    {
        var found = new List<TValue>();
        foreach (var key in keys ?? [])
            if (key is not null && Map.TryGetValue(key, out var value))
                found.Add(value);
        return found;
    }
}
