/*
 * Compares drawing the home screen through the stage with replaying its recorded commands, and
 * then an unchanged frame with a full draw. Run is an iterator: its setup starts with the first
 * request for a result, and the game and the surface live until the enumeration ends. Home and
 * Still share that one prepared stage and canvas, and both get their medians from Turns.Measure.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Bench;

/// <summary>The stage's cost on top of the drawing library's, and the cost of a frame in which nothing changes.</summary>
static class Drawing
{
    const int Width = 1920;
    const int Height = 1080;
    const int StillFrames = 100;

    public static IEnumerable<Ratio> Run()
    {
        using var game = new HeadlessGame(Width, Height);
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        var stage = game.Stage;
        ClientStart.Prepare();
        Samples.Gather();
        var canvas = new Canvas().With(new AudioSource());
        stage.Scenes.Active.Place(canvas);
        Samples.Find("home-reference")!.Copy(canvas);
        game.Run(2);
        yield return Home(stage, surface.Canvas);
        yield return Still(stage, surface.Canvas);
    }

    static Ratio Home(Stage stage, SKCanvas canvas)
    {
        // The drawing commands of all objects, recorded once and then replayed by the library alone.
        using var recorder = new SKPictureRecorder();
        stage.Draw(recorder.BeginRecording(new SKRect(0, 0, Width, Height)), Width, Height);
        using var shapes = recorder.EndRecording();
        var (objects, straight) = Turns.Measure(() => stage.Draw(canvas, Width, Height), () => canvas.DrawPicture(shapes));
        return new(
            "home screen as objects / the same shapes drawn straight",
            objects / straight,
            1.3,
            $"{objects:0.00} ms, {straight:0.00} ms"
        );
    }

    static Ratio Still(Stage stage, SKCanvas canvas)
    {
        var frame = TimeSpan.FromSeconds(1 / 60.0);
        // One still frame is too short to time well, so Rest runs 100 of them and the result is
        // divided by 100 before it is compared with one full draw.
        var (still, full) = Turns.Measure(Rest, () => stage.Draw(canvas, Width, Height));
        // Turns.Measure has already called Rest 32 times, so what only the first frames allocate
        // isn't counted here. The counter covers this thread alone.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Rest();
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return new(
            "a frame without a change / drawing everything",
            still / StillFrames / full,
            0.1,
            $"{still / StillFrames * 1000:0.0} µs, {full:0.00} ms; {bytes / StillFrames} bytes allocated a frame (0 allowed)"
        );

        void Rest()
        {
            for (var i = 0; i < StillFrames; i++)
                stage.Step(frame);
        }
    }
}
