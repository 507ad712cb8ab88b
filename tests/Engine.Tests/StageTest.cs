/*
 * Gives each test its own stage, which moves only when Step is called, and collects the log
 * meanwhile. Tests don't run in parallel, since the log, the mixer and other state are shared by
 * the process.
 */
using SkiaSharp;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Mirel.Engine.Tests;

/// <summary>A stage that the test steps by hand, with the log lines that it wrote.</summary>
public abstract class StageTest : IDisposable
{
    readonly IDisposable _listening;

    protected StageTest()
    {
        Stage = new Stage();
        // Lines is initialized before this constructor runs, so the listener can add to it.
        _listening = Log.Listen((level, text) => Lines.Add((level, text)));
    }

    protected Stage Stage { get; }
    protected List<(LogLevel Level, string Text)> Lines { get; } = [];

    protected void Step(int frames = 1, double seconds = 0.02)
    {
        for (var i = 0; i < frames; i++)
            Stage.Step(TimeSpan.FromSeconds(seconds));
    }

    protected SceneObject Place(SceneObject root) => Stage.Scenes.Active.Place(root);

    /// <summary>
    /// What the stage doesn't draw stays black. The caller owns the bitmap and disposes of it.
    /// </summary>
    protected SKBitmap Picture(int width = 192, int height = 108)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        Stage.Draw(canvas, width, height);
        return bitmap;
    }

    public void Dispose()
    {
        _listening.Dispose();
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }
}
