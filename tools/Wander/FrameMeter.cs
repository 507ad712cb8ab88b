using System.Diagnostics;
using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.Wander;

/// <summary>Draws each frame of the stage in software, as a window without OpenGL does, and keeps what it took.</summary>
sealed class FrameMeter : IDisposable
{
    const double Budget = 1000 / 60d;

    readonly Stage _stage;
    readonly SKSurface _surface;
    readonly List<(double Milliseconds, string Place)> _frames = [];

    public FrameMeter(Stage stage)
    {
        _stage = stage;
        _surface = SKSurface.Create(new SKImageInfo(stage.Screen.PixelWidth, stage.Screen.PixelHeight));
    }

    public void Measure(Action step, Func<string> place)
    {
        var begun = Stopwatch.GetTimestamp();
        step();
        if (_stage.NeedsDraw)
            _stage.Redraw(_surface.Canvas, _stage.Screen.PixelWidth, _stage.Screen.PixelHeight, _frames.Count == 0);
        _frames.Add((Stopwatch.GetElapsedTime(begun).TotalMilliseconds, place()));
    }

    public IEnumerable<string> Report()
    {
        var places = _frames.GroupBy(frame => frame.Place, frame => frame.Milliseconds);
        foreach (var place in places.OrderByDescending(place => place.Max()).Take(20))
            yield return $"  {Line(place)}  {place.Key}";
        yield return $"  {Line(_frames.Select(frame => frame.Milliseconds))}  in all";
    }

    static string Line(IEnumerable<double> frames)
    {
        var times = frames.Order().ToArray();
        return $"{times.Length, 6} frames, median {times[times.Length / 2], 5:0.0} ms, longest {times[^1], 4:0} ms, "
            + $"{100d * times.Count(time => time > Budget) / times.Length, 5:0.0} % above {Budget:0.0} ms";
    }

    public void Dispose() => _surface.Dispose();
}
