namespace Tarvo.Core;

/// <summary>Jobs that run one at a time. Each is handed what it calls when it is done; the owner then plays the next.</summary>
public sealed class SingleTask
{
    readonly LinkedList<Action<Action>> _tasks = [];
    LinkedListNode<Action<Action>>? _running;

    public void Add(Action<Action>? task)
    {
        if (task is not null)
            _tasks.AddLast(task);
    }

    /// <summary>It comes next; one that is running ends first.</summary>
    public void Insert(Action<Action>? task)
    {
        if (task is not null)
            _tasks.AddFirst(task);
    }

    public void Play()
    {
        if (_running is not null || _tasks.First is not { } first)
            return;
        _running = first;
        first.Value(() =>
        {
            if (_running != first)
                return;
            _tasks.Remove(first);
            _running = null;
        });
    }

    /// <summary>The end of one that is running no longer counts.</summary>
    public void Clear()
    {
        _tasks.Clear();
        _running = null;
    }
}
