/*
 * Moves components through the states in their Life field and runs the matching hooks on the way.
 * Wake creates and enables a tree's components; enabled ones wait in a queue until Start puts them
 * on the step lists for the frame, after-frame and physics hooks. Disabling takes them off again,
 * and doomed things stay in place until Bury removes them. Hooks can call back into this code, so
 * enabling and starting set Life before the hook runs and check it again afterwards.
 */
namespace Mirel.Engine;

/// <summary>Calls the hooks of all components in order: creates, enables, starts, steps and destroys them.</summary>
sealed class ComponentLifecycle
{
    readonly StepList _frame = new(static c => c.OnFrame());
    readonly StepList _after = new(static c => c.OnAfterFrame());
    readonly StepList _physics = new(static c => c.OnPhysics());
    /// <summary>
    /// May hold a component twice, or one that was disabled meanwhile; Start sorts these out by
    /// their Life.
    /// </summary>
    readonly List<Component> _toStart = [];
    readonly List<object> _doomed = [];

    /// <summary>Counts how often any component was enabled.</summary>
    public int Arrivals { get; private set; }

    public void Frame() => _frame.Run();

    public void AfterFrame() => _after.Run();

    public void Physics() => _physics.Run();

    /// <summary>Called when a tree joins the stage or becomes active. Creates all components, parents first, then enables them.</summary>
    public void Wake(SceneObject tree)
    {
        if (!tree.ActiveInTree || tree.Stage is null)
            return;
        // Works on a snapshot, because hooks may change the tree. Creating all before the refresh
        // lets OnEnabled find the other components of the tree already created.
        var all = new List<Component>();
        Collect(tree, all);
        foreach (var component in all)
            Create(component);
        foreach (var component in all)
            Refresh(component);
    }

    /// <summary>
    /// Tests only ActiveSelf, since Wake has checked the ancestors. Disabled components are
    /// collected too: they get created, but not enabled.
    /// </summary>
    static void Collect(SceneObject at, List<Component> into)
    {
        if (!at.ActiveSelf)
            return;
        into.AddRange(at.ComponentList);
        foreach (var child in at.ChildList)
            Collect(child, into);
    }

    static void Create(Component component)
    {
        // An earlier hook of the same batch may have created, destroyed or deactivated this
        // component.
        if (component.Life != LifeState.None || component.IsGone || !component.Object.ActiveInTree)
            return;
        component.Life = LifeState.Created;
        Injector.Fill(component);
        Run(component, static c => c.OnCreated());
    }

    /// <summary>Enables or disables a component, as its own setting and its object require.</summary>
    public void Refresh(Component component)
    {
        if (component.IsGone)
            return;
        var on = component.Enabled && component.Object.ActiveInTree;
        if (on && component.Life < LifeState.Enabled)
        {
            Create(component);
            // Create may have refused, or OnCreated may have led to a nested Refresh that already
            // enabled the component. Going on would enable it twice.
            if (component.Life != LifeState.Created)
                return;
            component.Life = LifeState.Enabled;
            Arrivals++;
            Run(component, static c => c.OnEnabled());
            // OnEnabled may have disabled the component again.
            if (component.Life == LifeState.Enabled)
                _toStart.Add(component);
        }
        else if (!on && component.Life >= LifeState.Enabled)
            Disable(component);
    }

    /// <summary>
    /// Disables directly, because Refresh would still find a tree that is being buried active.
    /// Inactive branches are skipped, as they already sleep.
    /// </summary>
    public void Sleep(SceneObject tree)
    {
        for (var i = 0; i < tree.ComponentList.Count; i++)
            if (tree.ComponentList[i].Life >= LifeState.Enabled)
                Disable(tree.ComponentList[i]);
        for (var i = 0; i < tree.ChildList.Count; i++)
            if (tree.ChildList[i].ActiveSelf)
                Sleep(tree.ChildList[i]);
    }

    void Disable(Component component)
    {
        // Only started components are on the step lists. One that is merely enabled stays in the
        // queue, where Start skips it.
        if (component.Life == LifeState.Started)
        {
            var hooks = HookTable.Of(component.GetType());
            if (hooks.HasFlag(Hooks.Frame))
                _frame.Remove(component);
            if (hooks.HasFlag(Hooks.AfterFrame))
                _after.Remove(component);
            if (hooks.HasFlag(Hooks.Physics))
                _physics.Remove(component);
        }
        // Back to Created, not None, so that enabling it again doesn't repeat OnCreated.
        component.Life = LifeState.Created;
        Run(component, static c => c.EndPeriod());
        Run(component, static c => c.OnDisabled());
    }

    /// <summary>Starts the components that were enabled since the last frame.</summary>
    public void Start()
    {
        if (_toStart.Count == 0)
            return;
        // Components enabled by a hook in this loop land in the emptied queue and wait for the
        // next call.
        var batch = _toStart.ToArray();
        _toStart.Clear();
        foreach (var component in batch)
        {
            if (component.Life != LifeState.Enabled)
                continue;
            component.Life = LifeState.Started;
            var hooks = HookTable.Of(component.GetType());
            if (hooks.HasFlag(Hooks.Started) && component.FirstStart())
                Run(component, static c => c.OnStarted());
            // If OnStarted disabled the component, adding it now would keep stepping it.
            if (component.Life != LifeState.Started)
                continue;
            if (hooks.HasFlag(Hooks.Frame))
                _frame.Add(component);
            if (hooks.HasFlag(Hooks.AfterFrame))
                _after.Add(component);
            if (hooks.HasFlag(Hooks.Physics))
                _physics.Add(component);
        }
    }

    public void Doom(object thing) => _doomed.Add(thing);

    /// <summary>Removes what was destroyed during the frame.</summary>
    public void Bury()
    {
        // Reads the count anew each round, so things doomed by hooks during this loop are buried
        // in the same pass.
        for (var i = 0; i < _doomed.Count; i++)
        {
            if (_doomed[i] is SceneObject tree)
                Bury(tree);
            else if (_doomed[i] is Component { IsGone: false } component)
            {
                Bury(component);
                component.Object.Forget(component);
            }
        }
        _doomed.Clear();
    }

    void Bury(SceneObject tree)
    {
        if (tree.IsGone)
            return;
        // Disables the whole tree first, so that OnDestroyed doesn't run while other parts of it
        // are still enabled.
        if (tree.ActiveInTree)
            Sleep(tree);
        End(tree);
        tree.Detach();
    }

    void End(SceneObject tree)
    {
        foreach (var component in tree.ComponentList.ToArray())
            Bury(component);
        foreach (var child in tree.ChildList.ToArray())
            End(child);
        tree.End();
    }

    void Bury(Component component)
    {
        if (component.Life >= LifeState.Enabled)
            Disable(component);
        // A component that was never created gets no OnDestroyed.
        if (component.Life == LifeState.Created)
            Run(component, static c => c.OnDestroyed());
        component.Life = LifeState.None;
        // End cancels the Gone token, and callbacks registered on it may throw.
        try
        {
            component.End();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>
    /// Logs what a hook throws and carries on, so one failing component doesn't stop the others.
    /// Its Life stays as the caller set it.
    /// </summary>
    public static void Run(Component component, Action<Component> hook)
    {
        FrameCosts.Begin();
        try
        {
            hook(component);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        FrameCosts.End(component);
    }

    /// <summary>The components with one frame hook, in the order in which they started. Removing one leaves a gap for now.</summary>
    sealed class StepList(Action<Component> hook)
    {
        readonly List<Component?> _list = [];
        int _gaps;

        public void Add(Component component)
        {
            component.OrderInStep = _list.Count;
            _list.Add(component);
        }

        public void Remove(Component component)
        {
            // The stored index is right for a component with a single frame hook, the usual case. One with several needs a search.
            var at = component.OrderInStep;
            if (at >= _list.Count || _list[at] != component)
                at = _list.IndexOf(component);
            // Happens when OnStarted disables its own component, which Start hasn't listed yet.
            if (at < 0)
                return;
            // Taking the entry out would shift later ones, and a Run in progress would skip one.
            _list[at] = null;
            _gaps++;
        }

        public void Run()
        {
            // Entries added during the run wait for the next one.
            var count = _list.Count;
            for (var i = 0; i < count; i++)
                if (_list[i] is { } component)
                    ComponentLifecycle.Run(component, hook);
            if (_gaps == 0)
                return;
            // Closes the gaps only after the loop, keeping the order: [A, null, C] becomes [A, C],
            // and C's index drops from 2 to 1.
            _list.RemoveAll(static c => c is null);
            _gaps = 0;
            for (var i = 0; i < _list.Count; i++)
                _list[i]!.OrderInStep = i;
        }
    }
}
