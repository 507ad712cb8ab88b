namespace Mirel.Engine;

/// <summary>Reuses copies of one template. Rented copies are active, idle ones aren't.</summary>
public sealed class ObjectPool<T>(ObjectTemplate template, SceneObject? parent = null) : IDisposable
    where T : Component
{
    readonly Queue<T> _idle = [];

    public int Idle => _idle.Count;

    /// <summary>Returns the copy that has been idle longest, or a new one.</summary>
    public T Rent()
    {
        while (_idle.TryDequeue(out var item))
        {
            if (item.IsGone)
                continue;
            item.Object.Active = true;
            return item;
        }
        return template.Copy<T>(parent);
    }

    public void Return(T item)
    {
        if (item.IsGone || _idle.Contains(item))
            return;
        item.Object.Active = false;
        _idle.Enqueue(item);
    }

    /// <summary>Keeps 30 % of the idle copies, but at least five.</summary>
    public void Shrink()
    {
        var keep = Math.Max(5, (int)(_idle.Count * 0.3f));
        while (_idle.Count > keep)
            _idle.Dequeue().Object.Destroy();
    }

    public void Dispose()
    {
        while (_idle.TryDequeue(out var item))
            item.Object.Destroy();
    }
}
