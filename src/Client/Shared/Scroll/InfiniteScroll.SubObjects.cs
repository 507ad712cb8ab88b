namespace Tarvo.Core.Component;

// A pool of objects for cells that need a varying number of them.
public partial class InfiniteScroll
{
    readonly List<SceneObject> _subObjectPool = [];
    readonly List<SceneObject> _subObjectPoolInUse = [];
    ObjectTemplate? _subObjectPrefab;

    public void SetSubObject(ObjectTemplate template, int initCount = 0)
    {
        _subObjectPrefab = template;
        _subObjectPool.Clear();
        _subObjectPoolInUse.Clear();
        for (var i = 0; i < initCount; i++)
            _subObjectPool.Add(MakeSubObject());
    }

    /// <summary>Takes inactive objects from the pool. The caller places and activates them.</summary>
    public List<SceneObject> GetSubObjects(int count)
    {
        while (_subObjectPool.Count < count)
            _subObjectPool.Add(MakeSubObject());
        var lent = _subObjectPool.GetRange(0, count);
        _subObjectPool.RemoveRange(0, count);
        _subObjectPoolInUse.AddRange(lent);
        return lent;
    }

    /// <summary>Returns objects to the pool. The caller has deactivated them.</summary>
    public void ReleaseSubObjects(IEnumerable<SceneObject> objects)
    {
        foreach (var thing in objects.ToArray())
            if (_subObjectPoolInUse.Remove(thing))
                _subObjectPool.Add(thing);
    }

    SceneObject MakeSubObject()
    {
        var template = _subObjectPrefab ?? throw new InvalidOperationException("The list has no template for objects to lend.");
        return VInstantiate(template, ScrollContent!, active: false);
    }

    protected virtual SceneObject VInstantiate(ObjectTemplate template, SceneObject parent, bool active = true) =>
        template.Copy(parent, active);
}
