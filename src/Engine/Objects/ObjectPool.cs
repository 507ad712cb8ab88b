namespace Mirel.Engine;

/// <summary>Copies of one template that are used again. Rented ones are active, idle ones aren't.</summary>
public sealed class ObjectPool<T>(ObjectTemplate template, SceneObject? parent = null) : IDisposable
    where T : Component
{
    readonly Queue<T> _idle = [];

    public int Idle => _idle.Count;

    /// <summary>The one that has been idle longest, or a new one.</summary>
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

    /// <summary>Keeps 30 % of the idle ones, five at least.</summary>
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
