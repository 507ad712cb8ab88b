/*
 * Times 1,200 consecutive frames of the battle-melee sample and judges them by their 99th
 * percentile instead of their average, so that rare stutters count. Run prepares storage, samples
 * and assets, copies the sample into the empty scene and advances it to its moment; then each call
 * of Frame steps the game and redraws the same surface.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Bench;

/// <summary>The busiest screen, drawn in software as in a window without OpenGL: four squads that never rest, against a boss.</summary>
static class Fighting
{
    const int Width = 1600;
    const int Height = 900;
    const int Frames = 1200;
    const double Budget = 1000 / 60d;

    public static Ratio Run()
    {
        using var game = new HeadlessGame(Width, Height);
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        Storage.Open(Path.Combine(Path.GetTempPath(), "tarvo-gallery"));
        ClientStart.Prepare();
        Samples.Gather();
        AddressableLoader.I = new PaintedAssets();
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        Samples.Find("battle-melee")!.Copy(game.Stage.Scenes.Find("UICanvas"));
        game.Run(Samples.MomentOf("battle-melee"));
        // The first picture is drawn before the timing begins, so its cost isn't among the
        // measured frames.
        game.Stage.Redraw(surface.Canvas, Width, Height, isBlank: true);

        var times = Enumerable.Range(0, Frames).Select(_ => Turns.Time(Frame)).Order().ToArray();
        // The times are in ascending order, so index 1200 * 99 / 100 = 1188 leaves only 11 frames
        // after it.
        var slow = times[Frames * 99 / 100];
        return new(
            "four squads against a boss, 99 % of frames / a 60th of a second",
            slow / Budget,
            1,
            $"{slow:0.0} ms; median {times[Frames / 2]:0.0} ms, longest {times[^1]:0} ms"
        );

        void Frame()
        {
            game.Step();
            game.Stage.Redraw(surface.Canvas, Width, Height, isBlank: false);
        }
    }
}
