/*
 * Runs one sample in a desktop window and prints its share of a processor core, its frames per
 * second and how many of those needed drawing. Show prepares the stage and hooks a callback to the
 * end of each frame, which counts, restarts the counters after the warm-up and ends the loop in
 * time. The figures are worked out once GameLoop.Run returns.
 */
using System.Diagnostics;
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Gallery;

/// <summary>Shows a sample in the real window, and reports what that costs.</summary>
static class LiveWindow
{
    /// <summary>Seconds that aren't measured, because many pictures are painted in them for the first time.</summary>
    const double WarmUp = 3;

    public static int Show(string name, int width, int height, double seconds)
    {
        if (Samples.Find(name) is not { } sample)
            return 1;
        using var stage = new Stage();
        Storage.Open(Path.Combine(Path.GetTempPath(), "tarvo-gallery"));
        ClientStart.Prepare();
        AddressableLoader.I = new PaintedAssets();
        using var window = new DesktopWindow(name, width, height) { TargetFrameRate = 60 };
        SceneSkeleton.BuildEmpty(stage.Scenes.Active);
        sample.Copy(stage.Scenes.Find("UICanvas"));

        var (clock, process) = (Stopwatch.StartNew(), Process.GetCurrentProcess());
        var (from, work, frames, drawn) = (0d, TimeSpan.Zero, 0, 0);
        stage.Each(Phase.End, () =>
        {
            // A Process object caches its figures, so it is refreshed before the processor time is
            // read.
            process.Refresh();
            // A start of 0 marks the warm-up, so this happens once: the counters restart and the
            // clock and processor time become the new base.
            if (from == 0 && clock.Elapsed.TotalSeconds > WarmUp)
                (from, work, frames, drawn) = (clock.Elapsed.TotalSeconds, process.TotalProcessorTime, 0, 0);
            frames++;
            drawn += stage.NeedsDraw ? 1 : 0;
            // With 0 seconds the window stays until it is closed otherwise.
            if (seconds > 0 && clock.Elapsed.TotalSeconds > WarmUp + seconds)
            {
                window.Quit();
                return false;
            }
            return true;
        });
        GameLoop.Run(window, stage);
        process.Refresh();
        // 1.5 seconds of processor time within 10 seconds print as 15 percent of one core.
        var (time, spent) = (clock.Elapsed.TotalSeconds - from, (process.TotalProcessorTime - work).TotalSeconds);
        Console.WriteLine($"{name}: {spent / time:P0} of one core, {frames / time:F0} frames a second, {drawn / time:F0} of them drawn");
        return 0;
    }
}
