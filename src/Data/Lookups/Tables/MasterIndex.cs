namespace Tarvo.Model.Master;

/// <summary>Finds rows by a key. Keys, and the rows of a key, stand in the order of the table.</summary>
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

    /// <summary>Put together when it is first asked for, by whichever thread comes first: most of a start's tables wait long for that.</summary>
    internal void BuildLater(Func<IReadOnlyDictionary<TKey, TValue>> build) => _map = new(build);

    /// <summary>What stands under the key, the index's own object. On a miss nothing, after the line that the caller gives.</summary>
    public TValue? Get(TKey? key, Miss miss = default)
    {
        var asked = key is null && !nullMisses ? _emptyKey : key;
        if (asked is not null && Map.TryGetValue(asked, out var value))
            return value;
        miss.Write(key);
        return default;
    }

    /// <summary>What stands under each of the keys, in their order; unknown keys are passed over.</summary>
    public IReadOnlyList<TValue> GetAll(IEnumerable<TKey>? keys)
    {
        var found = new List<TValue>();
        foreach (var key in keys ?? [])
            if (key is not null && Map.TryGetValue(key, out var value))
                found.Add(value);
        return found;
    }
}
