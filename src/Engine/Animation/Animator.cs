using R3;

namespace Mirel.Engine;

/// <summary>A snapshot of the state that an animator layer is in.</summary>
/// <param name="Time">Normalised: 1 is one run of the clip. Keeps counting past 1.</param>
public readonly record struct AnimatorMoment(string Layer, string Name, float Time, float Length, IReadOnlyList<string> Tags)
{
    public string FullPath => $"{Layer}.{Name}";

    public bool Is(string name) => Name == name || FullPath == name;

    public bool HasTag(string tag) => Tags.Contains(tag);
}

/// <summary>
/// Plays an object through named states. A trigger with a state's name enters that state from any other. A state that the graph lacks
/// counts as finished at once, so that callers never wait for missing art.
/// </summary>
public sealed class Animator : Component
{
    readonly Signal<string> _exited = new();
    readonly Signal<AnimatorMoment> _updated = new();
    readonly Dictionary<string, bool> _flags = [];
    readonly HashSet<string> _unknown = [];
    readonly List<(string Path, int Frame)> _missing = [];
    Run[] _runs = [];
    AnimatorGraph? _graph;

    sealed class Run(AnimatorLayer layer)
    {
        public readonly AnimatorLayer Layer = layer;
        public AnimatorState State = layer.States[0];
        public float Seconds;

        /// <summary>Seconds up to which events have fired; negative until those at 0 have.</summary>
        public float FiredUntil = -1;

        /// <summary>A requested state that doesn't exist. It is reported instead of the real one until the next change.</summary>
        public string? Phantom;

        public float Length => State.Clip?.Length ?? 0;
    }

    public Animator() { }

    public Animator(AnimatorGraph graph) => Graph = graph;

    public AnimatorGraph? Graph
    {
        get => _graph;
        set
        {
            _graph = value;
            _runs = value?.Layers.Select(l => new Run(l)).ToArray() ?? [];
        }
    }

    public float Speed { get; set; } = 1;
    public bool Unscaled { get; set; }

    /// <summary>Sends "Layer.State" whenever a state is left.</summary>
    public Observable<string> StateExited => _exited;

    /// <summary>Every frame, for every layer.</summary>
    public Observable<AnimatorMoment> StateUpdated => _updated;

    public void SetTrigger(string name)
    {
        if (Has(name))
            Play(name);
        // In a graph with transitions, a trigger needn't have a state of its own.
        else if (_graph?.Layers.Any(l => l.Ways.Count > 0) != true)
            Miss(name, -1);
    }

    public void SetBool(string name, bool value) => _flags[name] = value;

    public bool GetBool(string name) => _flags.GetValueOrDefault(name);

    /// <summary>Enters a state, given as "State" or "Layer.State". Layer -1 means the first layer that has it.</summary>
    public void Play(string state, int layer = -1, float normalizedTime = 0)
    {
        for (var i = 0; i < _runs.Length; i++)
            if ((layer < 0 || layer == i) && Find(_runs[i].Layer, state) is { } found)
            {
                Enter(_runs[i], found, normalizedTime);
                return;
            }
        Miss(state, layer);
    }

    public bool Has(string state) => _runs.Any(r => Find(r.Layer, state) is not null);

    public AnimatorMoment Current(int layer = 0)
    {
        if (layer < 0 || layer >= _runs.Length)
            return new(AnimatorGraph.BaseLayer, _lastMissing, 1.01f, 0, []);
        var run = _runs[layer];
        return run.Phantom is { } phantom
            ? new(run.Layer.Name, phantom, 1.01f, 0, [])
            : new(run.Layer.Name, run.State.Name, run.Length > 0 ? run.Seconds / run.Length : 1.01f, run.Length, run.State.Tags);
    }

    string _lastMissing = "";

    /// <summary>Whether the layer is in this state. Always true for a state that doesn't exist.</summary>
    public bool IsIn(string state, int layer = 0) => Current(layer).Is(state) || !Has(state);

    public Clip? FindClip(string name) => _runs.SelectMany(r => r.Layer.States).Select(s => s.Clip).FirstOrDefault(c => c?.Name == name);

    static AnimatorState? Find(AnimatorLayer layer, string name) =>
        Array.Find(layer.States, s => s.Name == name || (name.Length > s.Name.Length && name == $"{layer.Name}.{s.Name}"));

    void Enter(Run run, AnimatorState state, float normalizedTime)
    {
        var old = run.Phantom ?? run.State.Name;
        run.Phantom = null;
        run.State = state;
        run.Seconds = normalizedTime * run.Length;
        run.FiredUntil = run.Seconds > 0 ? run.Seconds : -1;
        state.Clip?.Sample(Object, run.Seconds);
        Invalidate();
        _exited.Send($"{run.Layer.Name}.{old}");
    }

    /// <summary>Reports the exit of the old state now, and that of the missing one in the next frame.</summary>
    void Miss(string name, int layer)
    {
        if (_unknown.Add(name))
            Log.Info($"{Object.Name} has no animation '{name}'.");
        var plain = name[(name.LastIndexOf('.') + 1)..];
        _lastMissing = plain;
        if (_runs.Length == 0)
        {
            _exited.Send($"{AnimatorGraph.BaseLayer}.");
            _missing.Add(($"{AnimatorGraph.BaseLayer}.{plain}", Time.Frame));
        }
        for (var i = 0; i < _runs.Length; i++)
        {
            if (layer >= 0 && layer != i)
                continue;
            var old = _runs[i].Phantom ?? _runs[i].State.Name;
            _runs[i].Phantom = plain;
            _missing.Add(($"{_runs[i].Layer.Name}.{plain}", Time.Frame));
            _exited.Send($"{_runs[i].Layer.Name}.{old}");
        }
    }

    protected internal override void OnEnabled()
    {
        // Re-enabling restarts every layer in its first state.
        foreach (var run in _runs)
        {
            (run.State, run.Phantom, run.Seconds, run.FiredUntil) = (run.Layer.States[0], null, 0, -1);
            run.State.Clip?.Sample(Object, 0);
        }
        Object.Stage!.Each(Phase.Animations, Step).WhileEnabled(this);
    }

    bool Step()
    {
        for (var i = 0; i < _missing.Count; i++)
            if (_missing[i].Frame < Time.Frame)
            {
                var path = _missing[i].Path;
                _missing.RemoveAt(i--);
                _exited.Send(path);
            }
        for (var i = 0; i < _runs.Length; i++)
        {
            Advance(_runs[i]);
            if (_updated.HasObservers)
                _updated.Send(Current(i));
        }
        return true;
    }

    void Advance(Run run)
    {
        var (state, clip) = (run.State, run.State.Clip);
        run.Seconds += (Unscaled ? Time.UnscaledDelta : Time.Delta) * Speed;
        if (clip is not null && run.Phantom is null)
        {
            var at = clip is { Loops: true, Length: > 0 } ? run.Seconds % clip.Length : Math.Min(run.Seconds, clip.Length);
            // A clip that has ended keeps its last pose without further sampling.
            if (clip.Loops || run.FiredUntil < clip.Length)
                clip.Sample(Object, at);
            Fire(run, clip);
        }
        if (run.State != state)
            return;
        for (var i = 0; i < run.Layer.Ways.Count; i++)
            if (run.Layer.Ways[i] is var way && (way.From is null || way.From == state.Name) && way.To != state.Name && way.When(this))
            {
                if (Find(run.Layer, way.To) is { } to)
                    Enter(run, to, 0);
                return;
            }
        if (state.Next is not null && run.Seconds >= run.Length && Find(run.Layer, state.Next) is { } next)
            Enter(run, next, 0);
    }

    void Fire(Run run, Clip clip)
    {
        var (from, state) = (run.FiredUntil, run.State);
        run.FiredUntil = run.Seconds;
        if (clip.Events.Count == 0 || clip.Length <= 0)
            return;
        for (var round = clip.Loops ? MathF.Floor(Math.Max(0, from) / clip.Length) : 0; ; round++)
        {
            var start = round * clip.Length;
            foreach (var e in clip.Events)
                if (run.State == state && start + e.Time <= run.Seconds && start + e.Time > from)
                    e.Fire(Object);
            if (!clip.Loops || start + clip.Length > run.Seconds || run.State != state)
                return;
        }
    }
}
