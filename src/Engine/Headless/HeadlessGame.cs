using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Runs the whole game without a window or sound, for tests and screenshots. The caller steps the frames, and taps what a player sees: the
/// button that says "決定".
/// </summary>
public class HeadlessGame : IDisposable
{
    readonly IDisposable _listening;
    readonly List<(LogLevel Level, string Text)> _lines = [];
    readonly IDevice _deviceBefore = Engine.Device.Current;

    public HeadlessGame(int pixelWidth = 1920, int pixelHeight = 1080, int seed = 1)
    {
        Engine.Device.Current = Device;
        Errands.Forget();
        Stage = new Stage { Random = new Random(seed) };
        Stage.Screen.Resize(pixelWidth, pixelHeight);
        _listening = Log.Listen(
            (level, text) =>
            {
                lock (_lines)
                    _lines.Add((level, text));
            }
        );
    }

    /// <summary>
    /// Restores the <see cref="SynchronizationContext"/> that a test runner removes between the constructor and the test. Without it, tasks
    /// that a test starts before its first frame would continue on the thread pool, at any time.
    /// </summary>
    public Stage Stage
    {
        get
        {
            if (MainThread.IsCurrent)
                SynchronizationContext.SetSynchronizationContext(MainThread.Context);
            return field;
        }
    }

    public HeadlessDevice Device { get; } = new();

    /// <summary>Seconds per frame.</summary>
    public double FrameTime { get; set; } = 1 / 30d;

    /// <summary>Real seconds that a tap waits for its target.</summary>
    public double Patience { get; set; } = 20;

    /// <summary>
    /// Whether each frame first waits for the server's answers and for assets that are being decoded, so that a slow machine plays the same
    /// frames as a fast one. Not for tests that hold an answer back.
    /// </summary>
    public bool AwaitsAnswers { get; set; }

    public IReadOnlyList<string> LinesOf(LogLevel level)
    {
        lock (_lines)
            return _lines.Where(l => l.Level == level).Select(l => l.Text).ToArray();
    }

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
        {
            if (AwaitsAnswers && !Errands.AwaitAll(TimeSpan.FromSeconds(Patience * 3)))
                throw new TimeoutException($"A call or a load doesn't end.\n{LastLines()}");
            Stage.Step(TimeSpan.FromSeconds(FrameTime));
        }
    }

    public void Run(double seconds) => Step((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Steps until the condition holds. Throws with the texts on the screen if that takes too long in real time.</summary>
    public void Until(Func<bool> condition, string what = "what the test waits for", double realSeconds = 60)
    {
        if (!Comes(condition, realSeconds))
            throw new TimeoutException($"{what} didn't come.\nOn the screen: {string.Join(" | ", Texts())}\n{LastLines()}");
    }

    bool Comes(Func<bool> condition, double realSeconds)
    {
        var clock = Stopwatch.StartNew();
        while (!condition())
        {
            if (clock.Elapsed.TotalSeconds > realSeconds)
                return false;
            Step();
            // Servers and the thread pool work in real time.
            MainThread.AwaitWork(2);
        }
        return true;
    }

    string LastLines()
    {
        lock (_lines)
            return string.Join("\n", _lines.TakeLast(10).Select(l => $"{l.Level}: {l.Text}"));
    }

    /// <summary>Steps until the task completes, and returns its result.</summary>
    public T Wait<T>(Task<T> task, double realSeconds = 60)
    {
        Until(() => task.IsCompleted, "The end of a task", realSeconds);
        return task.GetAwaiter().GetResult();
    }

    public void Wait(Task task, double realSeconds = 60)
    {
        Until(() => task.IsCompleted, "The end of a task", realSeconds);
        task.GetAwaiter().GetResult();
    }

    // --- what a player sees

    public IEnumerable<Label> Labels() =>
        Stage
            .Scenes.Loaded.Append(Stage.Scenes.Kept)
            .SelectMany(s => s.Roots)
            .SelectMany(r => r.GetAllInChildren<Label>())
            .Where(l => l.IsLive && l.Text.Length > 0 && CanvasGroup.AlphaAt(l.Object) > 0.01f);

    /// <summary>All texts on the screen.</summary>
    public IEnumerable<string> Texts() => Labels().Select(l => l.Text);

    public bool Sees(string text) => Texts().Any(t => t.Contains(text, StringComparison.Ordinal));

    public void UntilSeen(string text, double realSeconds = 60) => Until(() => Sees(text), $"'{text}'", realSeconds);

    // --- what a player does

    /// <summary>Taps the object with this text; the last one if there are several. Waits until it is there and nothing covers it.</summary>
    public void Tap(string text)
    {
        Step();
        if (!Settles(() => FreeOf(text) is not null))
            throw new InvalidOperationException(
                Sees(text) ? $"'{text}' is covered." : $"'{text}' isn't on the screen. There is: {string.Join(" | ", Texts())}"
            );
        TapAlone(FreeOf(text)!);
    }

    /// <summary>
    /// Taps as soon as that no longer counts as the rest of a double click. Gives a dialog that is still opening the time to enable its
    /// buttons.
    /// </summary>
    void TapAlone(SceneObject thing)
    {
        for (var opening = .5; opening > 0 && !CanvasGroup.InteractableAt(thing); opening -= FrameTime)
            Step();
        while (Stage.Input.IsRepeated(Middle(thing)))
            Step();
        Tap(Middle(thing));
    }

    /// <summary>Waits until the target is free. One that wasn't free at once is still moving, and taps are lost until it stops.</summary>
    bool Settles(Func<bool> isFree)
    {
        if (isFree())
            return true;
        if (!Comes(isFree, Patience))
            return false;
        Run(.6);
        return Comes(isFree, Patience);
    }

    SceneObject? FreeOf(string text)
    {
        var labels = Labels().Where(l => l.Text == text).ToArray();
        if (labels.Length == 0)
            labels = Labels().Where(l => l.Text.Contains(text, StringComparison.Ordinal)).ToArray();
        return labels.LastOrDefault(l => IsFree(l.Object))?.Object;
    }

    /// <summary>Taps the object with exactly this text, once nothing covers it and it has stopped moving.</summary>
    public void TapWhenFree(string text, double realSeconds = 60)
    {
        Until(() => Labels().Any(l => l.Text == text && IsFree(l.Object)), $"'{text}' to tap", realSeconds);
        Run(.6);
        Tap(text);
    }

    /// <summary>Taps the middle of an object, once nothing covers it.</summary>
    public void Tap(SceneObject thing)
    {
        Step();
        if (!Settles(() => IsFree(thing)))
            throw new InvalidOperationException($"'{thing.Name}' is covered or can't be touched. There is: {string.Join(" | ", Texts())}");
        TapAlone(thing);
    }

    /// <summary>Double-clicks an object after a pause, as some players do by habit where one click is enough.</summary>
    public void DoubleClick(SceneObject thing)
    {
        Run(1);
        var middle = Middle(thing);
        Tap(middle);
        Run(.2);
        Tap(middle);
        Run(.5);
    }

    /// <summary>Moves the mouse to the middle of an object.</summary>
    public void Hover(SceneObject thing)
    {
        Send(WindowEventKind.PointerMoved, Middle(thing));
        Step(2);
    }

    public void Tap(Vector2 at)
    {
        Send(WindowEventKind.PointerMoved, at);
        Send(WindowEventKind.PointerDown, at);
        Step();
        Send(WindowEventKind.PointerUp, at);
        Step(2);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 6)
    {
        Send(WindowEventKind.PointerDown, from);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Send(WindowEventKind.PointerMoved, Vector2.Lerp(from, to, i / (float)frames));
            Step();
        }
        Send(WindowEventKind.PointerUp, to);
        Step();
    }

    public void Press(Key key)
    {
        Stage.Input.Push(new WindowEvent(WindowEventKind.KeyDown, Key: key));
        Stage.Input.Push(new WindowEvent(WindowEventKind.KeyUp, Key: key));
        Step();
    }

    public void Type(string text)
    {
        Stage.Input.Push(new WindowEvent(WindowEventKind.Text, Text: text));
        Step();
    }

    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    /// <summary>Whether a tap on its middle reaches the object, something in it, or the control that it belongs to.</summary>
    public bool IsFree(SceneObject thing)
    {
        var front = Stage.Input.Under(Middle(thing)).FirstOrDefault();
        var control = thing.GetInParents<Control>()?.Object ?? thing;
        for (; front is not null; front = front.Parent)
            if (front == control || front == thing)
                return true;
        return false;
    }

    void Send(WindowEventKind kind, Vector2 at)
    {
        var screen = Stage.Screen;
        Stage.Input.Push(new WindowEvent(kind, at.X * screen.PixelsPerUnit, (screen.Height - at.Y) * screen.PixelsPerUnit));
    }

    // --- pictures

    public SKBitmap Picture()
    {
        var bitmap = new SKBitmap(Stage.Screen.PixelWidth, Stage.Screen.PixelHeight);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        Stage.Draw(canvas, bitmap.Width, bitmap.Height);
        return bitmap;
    }

    public void SavePicture(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var picture = Picture();
        using var file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    public virtual void Dispose()
    {
        _listening.Dispose();
        Stage.Dispose();
        Engine.Device.Current = _deviceBefore;
        GC.SuppressFinalize(this);
    }
}
