/*
 * Wraps a dictionary that keeps its entries in order and sends a signal for every change made
 * through it. As in the list, the change is made first and observers are called before the method
 * returns, with the count last. Setting a key goes one of two ways: a known key sends Replaced, a
 * new one goes through Add.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using R3;

namespace Mirel.Engine;

public readonly record struct MapAdd<TKey, TValue>(TKey Key, TValue Value);

public readonly record struct MapRemove<TKey, TValue>(TKey Key, TValue Value);

public readonly record struct MapReplace<TKey, TValue>(TKey Key, TValue Old, TValue New);

/// <summary>A map that reports each change at once. Setting the same object again counts too: its content may have changed.</summary>
public sealed class ReactiveMap<TKey, TValue> : IReadOnlyDictionary<TKey, TValue>
    where TKey : notnull
{
    /// <summary>
    /// New keys go to the end and a replaced value keeps its place, so enumeration follows the
    /// order in which keys were added.
    /// </summary>
    readonly OrderedDictionary<TKey, TValue> _items = [];
    readonly Signal<MapAdd<TKey, TValue>> _added = new();
    readonly Signal<MapRemove<TKey, TValue>> _removed = new();
    readonly Signal<MapReplace<TKey, TValue>> _replaced = new();
    readonly Signal _reset = new();
    readonly Signal<int> _counted = new();

    public Observable<MapAdd<TKey, TValue>> Added => _added;
    public Observable<MapRemove<TKey, TValue>> Removed => _removed;
    public Observable<MapReplace<TKey, TValue>> Replaced => _replaced;
    public Observable<Unit> WasReset => _reset;
    public Observable<int> CountChanged => _counted;

    public int Count => _items.Count;
    public IEnumerable<TKey> Keys => _items.Keys;
    public IEnumerable<TValue> Values => _items.Values;

    public TValue this[TKey key]
    {
        get => _items[key];
        set
        {
            if (_items.TryGetValue(key, out var old))
            {
                // The count stays the same here, so only Replaced is sent.
                _items[key] = value;
                _replaced.Send(new(key, old, value));
            }
            else
                Add(key, value);
        }
    }

    public void Add(TKey key, TValue value)
    {
        // Throws on a key that is already there, before any signal is sent. Use the indexer to
        // overwrite.
        _items.Add(key, value);
        _added.Send(new(key, value));
        _counted.Send(_items.Count);
    }

    public bool Remove(TKey key)
    {
        // Takes the old value out in the same step, since observers can no longer look it up. An
        // unknown key sends nothing.
        if (!_items.Remove(key, out var old))
            return false;
        _removed.Send(new(key, old));
        _counted.Send(_items.Count);
        return true;
    }

    public void Clear()
    {
        // Remembered because the count is sent only if it really fell: an empty map sends the
        // reset alone. Removed isn't sent for the entries, so observers that hold something per
        // key must drop it on the reset.
        var had = _items.Count;
        _items.Clear();
        _reset.Send();
        if (had > 0)
            _counted.Send(0);
    }

    public bool ContainsKey(TKey key) => _items.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _items.TryGetValue(key, out value);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
