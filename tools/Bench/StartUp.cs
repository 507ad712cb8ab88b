using System.Diagnostics;
using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.Bench;

/// <summary>
/// The time from the start of the process to the first frame: the game, compared with an empty window with the same libraries.
/// </summary>
static class StartUp
{
    public const string EmptyWindow = "--empty-window";
    const string Shown = "first picture";

    public static IEnumerable<Ratio> Run()
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
        {
            Console.WriteLine("  The start isn't measured: there is no screen. Try: xvfb-run -a out/bench/Bench");
            yield break;
        }
        var folder = AppContext.BaseDirectory;
        var (game, empty) = Turns.Measure(
            () => Start(Path.Combine(folder, "Tarvo.dll"), "--log"),
            () => Start(Path.Combine(folder, "Bench.dll"), EmptyWindow),
            7
        );
        yield return new("start to first picture / an empty window", game / empty, 2, $"{game:0} ms, {empty:0} ms");
    }

    /// <summary>Runs in the other process: one black frame with the same libraries.</summary>
    public static void ShowEmptyWindow()
    {
        using var window = new DesktopWindow("Empty");
        window.Pump(static _ => { });
        window.Paint(static (canvas, _, _) => canvas.Clear(SKColors.Black));
        Console.Error.WriteLine(Shown);
    }

    static void Start(string program, string argument)
    {
        var info = new ProcessStartInfo(
            Environment.ProcessPath is { } dotnet && Path.GetFileNameWithoutExtension(dotnet) == "dotnet" ? dotnet : "dotnet"
        )
        {
            ArgumentList = { program, argument },
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        };
        using var process = Process.Start(info)!;
        while (process.StandardError.ReadLine() is { } line && !line.Contains(Shown, StringComparison.Ordinal)) { }
        process.Kill();
        process.WaitForExit();
    }
}
