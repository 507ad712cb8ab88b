using System.Reflection;

namespace Mirel.Engine;

/// <summary>
/// Gives an object its behaviour. The hooks run once the object is on the stage and active: created (once), enabled, started before the
/// first frame step, then the steps of each frame.
/// </summary>
public abstract class Component
{
    SceneObject? _object;
    bool _enabled = true;
    internal LifeState Life;
    internal bool Injected;
    internal int OrderInStep;

    /// <summary>Created on first use, so that a component in a field of a view already has a place.</summary>
    public SceneObject Object
    {
        get => _object ?? new SceneObject(GetType().Name).Add(this).Object;
        internal set => _object = value;
    }

    internal bool HasObject => _object is not null;

    public Place Place => Object.Place;

    /// <summary>Cancelled when the object or this component is destroyed.</summary>
    public CancellationToken Gone => (_gone ??= new()).Token;

    CancellationTokenSource? _gone;
    R3.CompositeDisposable? _enabledPeriod;

    /// <summary>Disposed and emptied whenever the component is disabled.</summary>
    public R3.CompositeDisposable EnabledPeriod => _enabledPeriod ??= [];

    internal void EndPeriod() => _enabledPeriod?.Clear();

    public bool IsGone { get; private set; }

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Invalidate();
            if (_object is { ActiveInTree: true, Stage: { } stage })
                stage.Lifecycle.Refresh(this);
        }
    }

    /// <summary>Whether it is enabled, and its object is on the stage and active together with all ancestors.</summary>
    public bool IsLive => Life >= LifeState.Enabled;

    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    protected internal virtual void OnAfterFrame() { }

    protected internal virtual void OnPhysics() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    protected internal virtual void OnAppPaused(bool paused) { }

    protected internal virtual void OnAppQuit() { }

    /// <summary>Reports a visible change of the object. Doesn't create the object if there is none yet.</summary>
    protected void Invalidate()
    {
        if (_object is null)
            return;
        if (_object.Renderer is { } renderer)
            renderer.HasChanged = true;
        _object.Stage?.Touch();
    }

    public T? Get<T>()
        where T : class => Object.Get<T>();

    /// <summary>Lets a component be passed wherever an object is expected: <c>row.Put(_icon, _label)</c>.</summary>
    public static implicit operator SceneObject(Component component) => component.Object;

    /// <summary>Removes only this component, at the end of the frame.</summary>
    public void Destroy() => Object.DestroyComponent(this);

    bool _wasStarted;

    /// <summary>True only on the first call: re-enabling doesn't start a component again.</summary>
    internal bool FirstStart() => !_wasStarted && (_wasStarted = true);

    internal void End()
    {
        IsGone = true;
        _gone?.Cancel();
    }
}

enum LifeState : byte
{
    None,
    Created,
    Enabled,
    Started,
}

/// <summary>The hooks that a type overrides. The others cost nothing per frame.</summary>
[Flags]
enum Hooks : byte
{
    None = 0,
    Started = 1,
    Frame = 2,
    AfterFrame = 4,
    Physics = 8,
}

static class HookTable
{
    static readonly Dictionary<Type, Hooks> _known = [];

    public static Hooks Of(Type type)
    {
        lock (_known)
        {
            if (_known.TryGetValue(type, out var hooks))
                return hooks;
            hooks =
                Has(type, nameof(Component.OnStarted), Hooks.Started)
                | Has(type, nameof(Component.OnFrame), Hooks.Frame)
                | Has(type, nameof(Component.OnAfterFrame), Hooks.AfterFrame)
                | Has(type, nameof(Component.OnPhysics), Hooks.Physics);
            return _known[type] = hooks;
        }
    }

    static Hooks Has(Type type, string name, Hooks hook) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType == typeof(Component)
            ? Hooks.None
            : hook;
}
