using System.Diagnostics;
using R3;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>One running game: its frame loop, scenes, shared things and picture. All of it lives on the thread that made it.</summary>
public sealed class Stage : IDisposable
{
    const float PhysicsTick = 0.02f;

    /// <summary>No frame takes as long: the machine has slept.</summary>
    static readonly TimeSpan _sleep = TimeSpan.FromSeconds(15);

    static Stage? _current;

    readonly MainThread _main;
    readonly StageFrames _frames = new();
    readonly FrameSteps[] _steps = Enum.GetValues<Phase>().Select(_ => new FrameSteps()).ToArray();
    readonly List<Task> _quitTasks = [];
    float _physicsDebt;

    public Stage()
    {
        _main = MainThread.Install();
        _current = this;
        Time.Reset();
        ObservableSystem.DefaultFrameProvider = _frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(Log.Exception);
        Scenes = new SceneList(this);
        Screen = new Screen(this);
        Painter = new Painter(this);
        Input = new Input(this);
    }

    /// <summary>The stage that runs now.</summary>
    public static Stage Current => _current ?? throw new InvalidOperationException("No stage is running.");

    public static bool IsRunning => _current is not null;

    public SceneList Scenes { get; }
    public Screen Screen { get; }
    public SharedThings Shared { get; } = new();
    public Input Input { get; }

    /// <summary>The random source of everything that draws lots; tests put in one with a seed.</summary>
    public Random Random { get; set; } = new();

    internal ComponentLifecycle Lifecycle { get; } = new();
    internal WaitList Waits { get; } = new();
    internal WaitList EndWaits { get; } = new();
    internal LayoutPass Layouts { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal Painter Painter { get; }

    bool _hasChanged = true;
    double _heldUntil;

    /// <summary>Whether anything has changed since the last picture, and may be seen.</summary>
    public bool NeedsDraw => _hasChanged && !_isRehearsing && Time.UnscaledNow >= _heldUntil;

    /// <summary>The last picture stays until it is released, as what comes next isn't fit to be seen yet.</summary>
    /// <param name="longest">In seconds; after them it is released in any case.</param>
    public void HoldPicture(double longest) => _heldUntil = Time.UnscaledNow + longest;

    public void ReleasePicture() => _heldUntil = 0;

    bool _isSeen,
        _isRehearsing;

    /// <summary>
    /// While the last picture is held, other cores make ready what comes next: it is complete when it is seen, and its first frame
    /// is as short as any. Meanwhile all movements stand still, so that none is missed. Done when everything is ready, or would be
    /// released anyway; at once where nobody looks on.
    /// </summary>
    public async Task Rehearse()
    {
        // Other cores work in real time, however quickly a tool lets frames follow each other.
        var (arrivals, begun, longest) = (0, Stopwatch.GetTimestamp(), _heldUntil - Time.UnscaledNow);
        try
        {
            while (_isRehearsing = _isSeen && Stopwatch.GetElapsedTime(begun).TotalSeconds < longest)
            {
                await Wait.EndOfFrame();
                if (IsReady(ref arrivals))
                    return;
            }
        }
        finally
        {
            _isRehearsing = false;
        }
    }

    bool IsReady(ref int arrivals)
    {
        IsHurried = true;
        try
        {
            return Painter.Rehearse(ref arrivals);
        }
        finally
        {
            IsHurried = false;
        }
    }

    /// <summary>One frame after the other is being drawn: what takes long is better finished aside, and shown roughly until then.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>What lies under a cover that fills the screen is still being made ready: uncovered now, it would make the player wait.</summary>
    public bool IsRehearsing => Painter.IsRehearsing;

    /// <summary>Anything may look different now: the next picture is drawn whole.</summary>
    public void Invalidate()
    {
        _hasChanged = true;
        Painter.Forget();
    }

    /// <summary>Something has changed that the painter finds by itself: a place, an object that came or went, a part that said so.</summary>
    internal void Touch() => _hasChanged = true;

    public bool IsPaused { get; private set; }

    /// <summary>The window was minimised (true) or came back.</summary>
    public event Action<bool>? Paused;

    /// <summary>The game ends; handlers may hand in work that must be finished first.</summary>
    public event Action<List<Task>>? Quitting;

    /// <summary>Joins a step of every frame, until the work answers false or is disposed.</summary>
    public IDisposable Each(Phase phase, Func<bool> step) => _steps[(int)phase].Add(step);

    /// <summary>Everything that one frame does, short of drawing.</summary>
    public void Step(TimeSpan realTime)
    {
        if (SynchronizationContext.Current != _main)
            SynchronizationContext.SetSynchronizationContext(_main);
        // The player was away, and may still have to unlock the screen: the same as a window that was minimised.
        if (realTime > _sleep && !IsPaused)
        {
            Pause(true);
            Pause(false);
        }
        Time.Advance(realTime);
        Input.Step();
        Join(Phase.Input);
        _main.Drain();
        Lifecycle.Start();
        Join(Phase.Started);
        for (_physicsDebt += Time.Delta; _physicsDebt >= PhysicsTick; _physicsDebt -= PhysicsTick)
        {
            Lifecycle.Physics();
            Join(Phase.Physics);
        }
        Lifecycle.Frame();
        Join(Phase.Frame);
        _frames.Run();
        Waits.Step();
        Join(Phase.Watchers);
        if (!_isRehearsing)
        {
            Tweens.Step();
            Join(Phase.Tweens);
            Join(Phase.Animations);
        }
        Lifecycle.AfterFrame();
        Join(Phase.AfterFrame);
        Settle();
        Join(Phase.Layout);
        EndWaits.Step();
        Join(Phase.End);
        Lifecycle.Bury();
    }

    /// <summary>Brings canvases and groups up to date, if anything has changed.</summary>
    void Settle()
    {
        if (!_hasChanged)
            return;
        FrameCosts.Begin();
        Screen.Settle();
        Layouts.Run();
        FrameCosts.End("layout");
    }

    /// <summary>Lays out one tree now, for callers that need its sizes at once.</summary>
    public static void Arrange(SceneObject tree) => LayoutPass.RunNow(tree);

    void Join(Phase phase) => _steps[(int)phase].Run();

    /// <summary>Draws the picture of this moment, whatever the size of the target.</summary>
    public void Draw(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        Screen.Resize(pixelWidth, pixelHeight);
        Settle();
        _hasChanged = false;
        Painter.Draw(canvas);
    }

    /// <summary>
    /// Draws what has changed since the last call onto a canvas that still holds that picture, and answers where that was, in pixels.
    /// </summary>
    /// <param name="canvas">The same at each call.</param>
    /// <param name="isBlank">The canvas is new, or has lost its picture.</param>
    /// <param name="isHurried">Off, nothing is finished aside: this very picture is complete.</param>
    public IReadOnlyList<SKRectI> Redraw(SKCanvas canvas, int pixelWidth, int pixelHeight, bool isBlank, bool isHurried = true)
    {
        Screen.Resize(pixelWidth, pixelHeight);
        Settle();
        _hasChanged = false;
        if (isBlank)
            Painter.Forget();
        IsHurried = _isSeen = isHurried;
        try
        {
            return Painter.Redraw(canvas);
        }
        finally
        {
            IsHurried = false;
        }
    }

    public void Pause(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        foreach (var component in AllComponents())
            ComponentLifecycle.Run(component, paused ? static c => c.OnAppPaused(true) : static c => c.OnAppPaused(false));
        Paused?.Invoke(paused);
    }

    /// <summary>Asks the game to end; the loop goes on until the task is done.</summary>
    public Task Quit()
    {
        foreach (var component in AllComponents())
            ComponentLifecycle.Run(component, static c => c.OnAppQuit());
        Quitting?.Invoke(_quitTasks);
        return Task.WhenAll(_quitTasks.Select(t => t.OrCancelled()));
    }

    List<Component> AllComponents() =>
        Scenes.All.SelectMany(s => s.Roots).SelectMany(r => r.GetAllInChildren<Component>()).Where(c => c.IsLive).ToList();

    public void Dispose()
    {
        foreach (var root in Scenes.All.SelectMany(s => s.Roots).ToArray())
            root.Destroy();
        Lifecycle.Bury();
        Waits.Clear();
        EndWaits.Clear();
        Painter.Dispose();
        if (_current == this)
            _current = null;
        if (SynchronizationContext.Current == _main)
            SynchronizationContext.SetSynchronizationContext(null);
    }
}
