namespace Tarvo.Model.Master;

/// <summary>The rows of one table, and the steps that run each time it is loaded, in the order of their declaration.</summary>
public sealed class MasterTable<TRow>(Func<TRow, bool>? keep = null, bool takesEmpty = false)
    where TRow : class
{
    readonly List<Action<IReadOnlyList<TRow>>> _steps = [];

    public IReadOnlyList<TRow> Rows { get; private set; } = [];

    public bool HasArrived { get; private set; }

    /// <exception cref="InvalidDataException">
    /// Two rows have the same key. This index and the following ones keep the previous table.
    /// </exception>
    public void Set(IReadOnlyList<TRow> rows)
    {
        if (rows.Count == 0 && !takesEmpty)
            return;
        Rows = keep is null ? rows : [.. rows.Where(keep)];
        HasArrived = true;
        foreach (var step in _steps)
            step(Rows);
    }

    /// <summary>Adds a step that computes something once per load.</summary>
    public void Then(Action<IReadOnlyList<TRow>> step) => _steps.Add(step);

    /// <summary>Indexes each row by a unique key.</summary>
    /// <param name="where">Rows that fail this test aren't in the index.</param>
    /// <param name="nullMisses">Whether looking up null finds nothing, even if a row has an empty key.</param>
    public MasterIndex<TKey, TRow> ByKey<TKey>(Func<TRow, TKey> key, Func<TRow, bool>? where = null, bool nullMisses = false)
        where TKey : notnull => Index<TKey, TRow>((map, row) => Add(map, key(row), row), where, nullMisses, where is null);

    /// <summary>Indexes the rows of each parent as a list.</summary>
    public MasterIndex<TKey, IReadOnlyList<TRow>> ByParent<TKey>(
        Func<TRow, TKey> parent,
        Func<TRow, bool>? where = null,
        bool nullMisses = false
    )
        where TKey : notnull =>
        Index<TKey, IReadOnlyList<TRow>>(
            (map, row) =>
            {
                var key = parent(row);
                if (!map.TryGetValue(key, out var rows))
                    map.Add(key, rows = new List<TRow>());
                ((List<TRow>)rows).Add(row);
            },
            where,
            nullMisses,
            canFail: false
        );

    /// <summary>Indexes the rows of each parent by a key that is unique within the parent.</summary>
    public MasterIndex<TKey, IReadOnlyDictionary<TInner, TRow>> ByParent<TKey, TInner>(
        Func<TRow, TKey> parent,
        Func<TRow, TInner> inner,
        Func<TRow, bool>? where = null,
        bool nullMisses = false
    )
        where TKey : notnull
        where TInner : notnull
    {
        Then(rows => RefuseTwins(rows, parent, inner, where));
        return Index<TKey, IReadOnlyDictionary<TInner, TRow>>(
            (map, row) =>
            {
                var key = parent(row);
                if (!map.TryGetValue(key, out var rows))
                    map.Add(key, rows = new OrderedDictionary<TInner, TRow>());
                ((OrderedDictionary<TInner, TRow>)rows).Add(inner(row), row);
            },
            where,
            nullMisses,
            canFail: false
        );
    }

    /// <summary>Throws for duplicate keys when the table is loaded. This is much cheaper than building the index then.</summary>
    static void RefuseTwins<TKey, TInner>(
        IReadOnlyList<TRow> rows,
        Func<TRow, TKey> parent,
        Func<TRow, TInner> inner,
        Func<TRow, bool>? where
    )
    {
        var seen = new HashSet<(TKey, TInner)>(rows.Count);
        foreach (var row in rows)
            if ((where is null || where(row)) && !seen.Add((parent(row), inner(row))))
                throw Twins(inner(row));
    }

    /// <summary>
    /// Creates any other index. The step puts one row into the map. A new map replaces the old one only when it is complete.
    /// </summary>
    public MasterIndex<TKey, TValue> Index<TKey, TValue>(
        Action<OrderedDictionary<TKey, TValue>, TRow> put,
        Func<TRow, bool>? where = null,
        bool nullMisses = false,
        bool oneForEachRow = false,
        bool canFail = true
    )
        where TKey : notnull
    {
        var index = new MasterIndex<TKey, TValue>(nullMisses);
        Then(rows =>
        {
            // Duplicate keys must be reported when the table is loaded. An index that can't fail is built on first use.
            if (canFail)
                index.Map = Build(rows);
            else
                index.BuildLater(() => Build(rows));
        });
        return index;

        OrderedDictionary<TKey, TValue> Build(IReadOnlyList<TRow> rows)
        {
            var map = new OrderedDictionary<TKey, TValue>(oneForEachRow ? rows.Count : 0);
            foreach (var row in rows)
                if (where is null || where(row))
                    put(map, row);
            return map;
        }
    }

    static void Add<TKey>(OrderedDictionary<TKey, TRow> map, TKey key, TRow row)
        where TKey : notnull
    {
        if (!map.TryAdd(key, row))
            throw Twins(key);
    }

    static InvalidDataException Twins(object? key) => new($"Two rows of {typeof(TRow).Name} have the key \"{key}\".");
}
