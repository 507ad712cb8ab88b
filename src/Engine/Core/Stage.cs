using System.Diagnostics;
using R3;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>One running game: its frame loop, scenes, shared objects and picture. Use it only on the thread that created it.</summary>
public sealed class Stage : IDisposable
{
    const float PhysicsTick = 0.02f;

    /// <summary>A frame that takes longer means that the machine was asleep.</summary>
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

    public static Stage Current => _current ?? throw new InvalidOperationException("No stage is running.");

    public static bool IsRunning => _current is not null;

    public SceneList Scenes { get; }
    public Screen Screen { get; }
    public SharedThings Shared { get; } = new();
    public Input Input { get; }

    /// <summary>The source of everything random. Tests replace it with a seeded one.</summary>
    public Random Random { get; set; } = new();

    internal ComponentLifecycle Lifecycle { get; } = new();
    internal WaitList Waits { get; } = new();
    internal WaitList EndWaits { get; } = new();
    internal LayoutPass Layouts { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal Painter Painter { get; }

    bool _hasChanged = true;
    double _heldUntil;

    /// <summary>Whether anything has changed since the last picture, and the picture isn't held.</summary>
    public bool NeedsDraw => _hasChanged && !_isRehearsing && Time.UnscaledNow >= _heldUntil;

    /// <summary>Keeps showing the last picture until <see cref="ReleasePicture"/>, since the next one isn't ready to be seen.</summary>
    /// <param name="longest">The seconds after which the picture is released in any case.</param>
    public void HoldPicture(double longest) => _heldUntil = Time.UnscaledNow + longest;

    public void ReleasePicture() => _heldUntil = 0;

    bool _isSeen,
        _isRehearsing;

    /// <summary>
    /// Prepares the next picture on other cores while the last one is held, so that it appears complete and its first frame is as short as
    /// any. Tweens and animations pause meanwhile, so that the player misses none. Completes when everything is ready or the hold has run
    /// out; at once if no window shows the game.
    /// </summary>
    public async Task Rehearse()
    {
        // Real time, since a tool may run frames faster, but not the other cores.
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

    /// <summary>True while live frames are drawn: slow work should finish in the background, with a rough picture until then.</summary>
    public bool IsHurried { get; private set; }

    /// <summary>Whether content under a full-screen cover is still being prepared. Uncovering it now would make the player wait.</summary>
    public bool IsRehearsing => Painter.IsRehearsing;

    /// <summary>Redraws everything in the next picture, since anything may look different.</summary>
    public void Invalidate()
    {
        _hasChanged = true;
        Painter.Forget();
    }

    /// <summary>Notes a change that the painter finds by itself: an object moved, came or went, or asked to be redrawn.</summary>
    internal void Touch() => _hasChanged = true;

    public bool IsPaused { get; private set; }

    /// <summary>Raised with true when the window is minimised, and with false when it comes back.</summary>
    public event Action<bool>? Paused;

    /// <summary>Raised when the game quits. Handlers can add tasks that must finish first.</summary>
    public event Action<List<Task>>? Quitting;

    /// <summary>Runs the work in this phase of every frame, until it returns false or is disposed.</summary>
    public IDisposable Each(Phase phase, Func<bool> step) => _steps[(int)phase].Add(step);

    /// <summary>Runs one frame, without drawing it.</summary>
    public void Step(TimeSpan realTime)
    {
        if (SynchronizationContext.Current != _main)
            SynchronizationContext.SetSynchronizationContext(_main);
        // The machine was asleep, and the player may still have to unlock the screen. Treat it like a minimised window.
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

    /// <summary>Updates canvases and layout groups if anything has changed.</summary>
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

    /// <summary>Draws the whole picture at any size.</summary>
    public void Draw(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        Screen.Resize(pixelWidth, pixelHeight);
        Settle();
        _hasChanged = false;
        Painter.Draw(canvas);
    }

    /// <summary>
    /// Draws what has changed since the last call, onto a canvas that still holds that picture. Returns the changed areas in pixels.
    /// </summary>
    /// <param name="canvas">The same on each call.</param>
    /// <param name="isBlank">Whether the canvas is new or has lost its picture.</param>
    /// <param name="isHurried">False leaves nothing to the background, so that this very picture is complete.</param>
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

    /// <summary>Asks the game to quit. The loop goes on until the returned task completes.</summary>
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
