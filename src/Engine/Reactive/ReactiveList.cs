/*
 * Wraps a plain list and sends a signal for every change made through it. The list is changed
 * first and the signal sent afterwards on the same call, so observers that read it see the new
 * state. CountChanged follows the more specific signal, and is left out when an item is only
 * replaced.
 */
using System.Collections;
using R3;

namespace Mirel.Engine;

public readonly record struct ListAdd<T>(int Index, T Value);

public readonly record struct ListRemove<T>(int Index, T Value);

public readonly record struct ListReplace<T>(int Index, T Old, T New);

/// <summary>A list that reports each change at once.</summary>
public sealed class ReactiveList<T> : IReadOnlyList<T>
{
    readonly List<T> _items = [];
    readonly Signal<ListAdd<T>> _added = new();
    readonly Signal<ListRemove<T>> _removed = new();
    readonly Signal<ListReplace<T>> _replaced = new();
    readonly Signal _reset = new();
    readonly Signal<int> _counted = new();

    public Observable<ListAdd<T>> Added => _added;
    public Observable<ListRemove<T>> Removed => _removed;
    public Observable<ListReplace<T>> Replaced => _replaced;
    public Observable<Unit> WasReset => _reset;
    public Observable<int> CountChanged => _counted;

    public int Count => _items.Count;

    public T this[int index]
    {
        get => _items[index];
        set
        {
            // An index out of range throws here, before anything is changed or sent. Equal values
            // aren't filtered out.
            var old = _items[index];
            _items[index] = value;
            _replaced.Send(new(index, old, value));
        }
    }

    public void Add(T item) => Insert(_items.Count, item);

    public void Insert(int index, T item)
    {
        _items.Insert(index, item);
        _added.Send(new(index, item));
        // The count is read after the observers of Added have run, so it includes changes they
        // made themselves.
        _counted.Send(_items.Count);
    }

    public bool Remove(T item)
    {
        // Finds the first equal item. Without one, nothing is sent.
        var index = _items.IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        var old = _items[index];
        _items.RemoveAt(index);
        _removed.Send(new(index, old));
        _counted.Send(_items.Count);
    }

    public void Clear()
    {
        var had = _items.Count;
        _items.Clear();
        // Clearing three items sends one reset and then the count 0, but no Removed, so a mirror
        // of the list must handle resets too. An empty list still sends the reset.
        _reset.Send();
        if (had > 0)
            _counted.Send(0);
    }

    public IEnumerator<T> GetEnumerator() => _items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
