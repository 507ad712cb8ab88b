namespace Mirel.Engine;

/// <summary>An object on the stage, with a name, a place, components and children.</summary>
public sealed class SceneObject
{
    static int _lastId;
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _active = true;
    Scene? _scene;
    CancellationTokenSource? _gone;
    bool _doomed;

    public SceneObject(string name = "Object")
    {
        Name = name;
        Place = new Place(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>Cameras draw all layers.</summary>
    public int Layer { get; set; }

    /// <summary>Stable for the object's life; never 0 or -1.</summary>
    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public Place Place { get; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    public Scene? Scene => Parent is null ? _scene : Root._scene;
    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>Null before the object joins a stage, and after it is gone.</summary>
    public Stage? Stage { get; private set; }

    internal List<SceneObject> ChildList => _children;
    internal List<Component> ComponentList => _components;

    public bool IsGone { get; private set; }

    /// <summary>Cancelled when the object is destroyed.</summary>
    public CancellationToken Gone => (_gone ??= new()).Token;

    /// <summary>The object's own setting, whatever its ancestors say.</summary>
    public bool ActiveSelf => _active;

    /// <summary>Whether the object is on the stage and active, together with all its ancestors.</summary>
    public bool ActiveInTree { get; private set; }

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || Dead("Active"))
                return;
            _active = value;
            Stage?.Touch();
            Spread();
        }
    }

    // --- components

    public T Add<T>(T component)
        where T : Component
    {
        if (component.HasObject && component.Object != this)
            throw new InvalidOperationException(
                $"{component.GetType().Name} already belongs to {component.Object}; put its object below this one."
            );
        if (Dead("Add") || _components.Contains(component))
            return component;
        component.Object = this;
        _components.Add(component);
        Remember(component, true);
        if (ActiveInTree)
            Stage!.Lifecycle.Refresh(component);
        return component;
    }

    public T Add<T>()
        where T : Component, new() => Add(new T());

    public void DestroyComponent(Component component)
    {
        if (Stage is { } stage)
            stage.Lifecycle.Doom(component);
        else if (_components.Contains(component))
        {
            Forget(component);
            component.End();
        }
    }

    internal void Forget(Component component)
    {
        _components.Remove(component);
        Remember(component, false);
    }

    // Stored here, since the painter reads them from every object for each picture.
    internal Renderer? Renderer { get; private set; }
    internal Canvas? Canvas { get; private set; }
    internal CanvasGroup? Group { get; private set; }
    internal ClipBox? Clip { get; private set; }
    internal SortingGroup? Sorting { get; private set; }
    internal PictureFilter? Filter { get; private set; }
    internal PaintedAside? Aside { get; private set; }

    void Remember(Component component, bool here)
    {
        switch (component)
        {
            case Renderer renderer:
                Renderer = here ? renderer : null;
                break;
            case Canvas canvas:
                Canvas = here ? canvas : null;
                break;
            case CanvasGroup group:
                Group = here ? group : null;
                break;
            case ClipBox clip:
                Clip = here ? clip : null;
                break;
            case SortingGroup sorting:
                Sorting = here ? sorting : null;
                break;
            case PictureFilter filter:
                Filter = here ? filter : null;
                break;
            case PaintedAside aside:
                Aside = here ? aside : null;
                break;
        }
    }

    // --- queries; parents come before their children

    public T? Get<T>()
        where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsGone)
                return found;
        return null;
    }

    public T? GetInChildren<T>(bool inactive = false)
        where T : class
    {
        if (!inactive && !_active)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactive = false)
        where T : class
    {
        var all = new List<T>();
        Gather(all, inactive);
        return all;
    }

    void Gather<T>(List<T> into, bool inactive)
        where T : class
    {
        if (!inactive && !_active)
            return;
        foreach (var component in _components)
            if (component is T found)
                into.Add(found);
        foreach (var child in _children)
            child.Gather(into, inactive);
    }

    public T? GetInParents<T>()
        where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>Finds a descendant by its path, such as "a/b".</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? at = this;
        foreach (var name in path.Split('/'))
            at = at?._children.Find(c => c.Name == name);
        return at;
    }

    /// <summary>Finds the first descendant with this name, depth first.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in _children)
            if ((child.Name == name ? child : child.FindDeep(name)) is { } found)
                return found;
        return null;
    }

    /// <summary>Calls the method with this name on every component that has one.</summary>
    public void SendMessage(string operation) => new ClipEvent(0, operation).Fire(this);

    public void SetLayerDeep(int layer)
    {
        Layer = layer;
        foreach (var child in _children)
            child.SetLayerDeep(layer);
    }

    // --- the tree

    /// <summary>Adds children in front of the existing ones.</summary>
    public SceneObject Put(params ReadOnlySpan<SceneObject> children)
    {
        foreach (var child in children)
            child.SetParent(this);
        return this;
    }

    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (parent == Parent || Dead("SetParent"))
            return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this)
                throw new InvalidOperationException($"{Name} can't stand below itself.");
        if (keepWorld)
            Place.KeepWorld(() => Move(parent));
        else
            Move(parent);
    }

    void Move(SceneObject? parent)
    {
        var (stage, scene) = (Stage, Scene);
        Parent?._children.Remove(this);
        scene?.Remove(this);
        Parent = parent;
        _scene = null;
        if (parent is not null)
        {
            parent._children.Add(this);
            stage = parent.Stage;
        }
        else if (stage is not null)
            (_scene = scene?.IsGone == false ? scene : stage.Scenes.Active)?.Insert(this);
        Place.Touch();
        stage?.Layouts.TreeChanged();
        Enter(stage);
    }

    /// <summary>Adds a top-level object to a scene.</summary>
    internal void EnterScene(Scene scene)
    {
        _scene?.Remove(this);
        _scene = scene;
        scene.Insert(this);
        Enter(scene.Stage);
    }

    void Enter(Stage? stage)
    {
        SetStage(stage);
        stage?.Touch();
        Spread();
    }

    void SetStage(Stage? stage)
    {
        if (Stage == stage)
            return;
        Stage = stage;
        foreach (var child in _children)
            child.SetStage(stage);
    }

    /// <summary>Applies a change of the active state to the tree, and enables or disables the components that it affects.</summary>
    void Spread()
    {
        var on = _active && Stage is not null && (Parent?.ActiveInTree ?? true);
        if (on == ActiveInTree)
            return;
        if (on)
        {
            Mark(true);
            Stage!.Lifecycle.Wake(this);
        }
        else
        {
            var lifecycle = (Stage ?? Engine.Stage.Current).Lifecycle;
            Mark(false);
            lifecycle.Sleep(this);
        }
    }

    void Mark(bool on)
    {
        ActiveInTree = on;
        foreach (var child in _children)
            if (child._active)
                child.Mark(on);
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? _scene?.Roots.ToList().IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent._children.Remove(this);
            Parent._children.Insert(Math.Clamp(value, 0, Parent._children.Count), this);
            Parent.Place.Touch();
            Stage?.Touch();
        }
    }

    public void SetFirst() => SiblingIndex = 0;

    public void SetLast() => SiblingIndex = int.MaxValue;

    /// <summary>Keeps the object when its scene is unloaded, by moving it to the top level.</summary>
    public void Keep()
    {
        SetParent(null);
        if (Stage is { } stage)
            EnterScene(stage.Scenes.Kept);
    }

    /// <summary>Destroys the object and all descendants. Until the end of the frame they still exist and count.</summary>
    public void Destroy()
    {
        if (_doomed || Dead("Destroy"))
            return;
        _doomed = true;
        if (Stage is { } stage)
            stage.Lifecycle.Doom(this);
        else
        {
            Detach();
            End();
        }
    }

    public void DestroyAllChildren()
    {
        foreach (var child in _children.ToArray())
            child.Destroy();
    }

    internal void Detach()
    {
        Parent?._children.Remove(this);
        Parent?.Place.Touch();
        _scene?.Remove(this);
        Parent = null;
        Stage?.Touch();
        SetStage(null);
    }

    internal void End()
    {
        IsGone = true;
        ActiveInTree = false;
        try
        {
            _gone?.Cancel();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Code that resumes after a wait may use an object that is gone by then. Such calls only log a warning.</summary>
    bool Dead(string call)
    {
        if (IsGone)
            Log.Warning($"{Name} is gone; {call} did nothing.");
        return IsGone;
    }

    public override string ToString() => Name;
}
