namespace Tarvo.Core;

/// <summary>Runs tasks one at a time. Each gets a callback for its end, after which the owner calls <see cref="Play"/> again.</summary>
public sealed class SingleTask
{
    readonly LinkedList<Action<Action>> _tasks = [];
    LinkedListNode<Action<Action>>? _running;

    public void Add(Action<Action>? task)
    {
        if (task is not null)
            _tasks.AddLast(task);
    }

    /// <summary>Adds a task that runs next, after the current one.</summary>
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

    /// <summary>Removes all tasks, and ignores the end of the current one.</summary>
    public void Clear()
    {
        _tasks.Clear();
        _running = null;
    }
}
