/*
 * Times a stage's frames against the budget of a 60 Hz display and explains the slow ones. The
 * constructor hooks Count into the static FrameCosts.Listener, so that costs reported while
 * Measure steps and redraws the stage add up in _costs. Measure then stores the frame, with its
 * costs if it went over budget, and Report sums up what was stored. There is one listener, so a
 * second meter would take the costs from the first.
 */
using System.Diagnostics;
using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.Wander;

/// <summary>Draws each frame of the stage in software, as a window without OpenGL does, and records how long that took and why.</summary>
sealed class FrameMeter : IDisposable
{
    /// <summary>
    /// About 16.7 ms. The d keeps the fraction, which integer division would cut to 16.
    /// </summary>
    const double Budget = 1000 / 60d;

    sealed record Frame(double Milliseconds, string Place, IReadOnlyDictionary<string, double> Costs);

    readonly Stage _stage;
    readonly SKSurface _surface;
    readonly List<Frame> _frames = [];
    Dictionary<string, double> _costs = [];

    public FrameMeter(Stage stage)
    {
        _stage = stage;
        _surface = SKSurface.Create(new SKImageInfo(stage.Screen.PixelWidth, stage.Screen.PixelHeight));
        FrameCosts.Listener = Count;
    }

    public void Measure(Action step, Func<string> place)
    {
        // Drops what was reported since the last frame, outside of a measurement.
        _costs.Clear();
        var (begun, pause) = (Stopwatch.GetTimestamp(), GC.GetTotalPauseDuration());
        step();
        if (_stage.NeedsDraw)
            _stage.Redraw(_surface.Canvas, _stage.Screen.PixelWidth, _stage.Screen.PixelHeight, _frames.Count == 0);
        var took = Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
        // The pause total grows over the whole process, hence the difference. Pauses also lie
        // within other costs, so a frame's costs can add up to more than its time.
        Count("the garbage collector, within the others", (GC.GetTotalPauseDuration() - pause).TotalMilliseconds);
        if (took <= Budget)
            _frames.Add(new(took, place(), _none));
        else
        {
            // The frame keeps this dictionary, so the next one needs its own: clearing a shared
            // one would empty the stored costs.
            _frames.Add(new(took, place(), _costs));
            _costs = [];
        }
    }

    /// <summary>
    /// Shared by all frames within budget, so it must stay empty.
    /// </summary>
    static readonly Dictionary<string, double> _none = [];

    void Count(string what, double milliseconds) => _costs[what] = _costs.GetValueOrDefault(what) + milliseconds;

    /// <summary>The places with the longest frames, then what slow frames spent their time on, then the longest frames one by one.</summary>
    public IEnumerable<string> Report()
    {
        var places = _frames.GroupBy(frame => frame.Place, frame => frame.Milliseconds);
        foreach (var place in places.OrderByDescending(place => place.Max()).Take(20))
            yield return $"  {Line(place)}  {place.Key}";
        yield return $"  {Line(_frames.Select(frame => frame.Milliseconds))}  in all";

        yield return $"Slow frames took their time for:";
        var costs = _frames.SelectMany(frame => frame.Costs).GroupBy(cost => cost.Key, cost => cost.Value);
        foreach (var cost in costs.OrderByDescending(cost => cost.Sum()).Take(30))
            yield return $"  {cost.Sum(), 6:0} ms, at most {cost.Max(), 4:0} ms in a frame  {cost.Key}";

        yield return "The longest frames:";
        foreach (var frame in _frames.OrderByDescending(frame => frame.Milliseconds).Take(40))
        {
            var parts = frame.Costs.OrderByDescending(cost => cost.Value).Take(4).Select(cost => $"{cost.Value:0} {cost.Key}");
            yield return $"  {frame.Milliseconds, 4:0} ms  {frame.Place}: {string.Join(", ", parts)}";
        }
    }

    static string Line(IEnumerable<double> frames)
    {
        // Needs at least one time, since the median and the longest are read by index. Of an even
        // number, the median is the upper of the middle two: index 2 of 4.
        var times = frames.Order().ToArray();
        return $"{times.Length, 6} frames, median {times[times.Length / 2], 5:0.0} ms, longest {times[^1], 4:0} ms, "
            + $"{100d * times.Count(time => time > Budget) / times.Length, 5:0.0} % above {Budget:0.0} ms";
    }

    public void Dispose()
    {
        FrameCosts.Listener = null;
        _surface.Dispose();
    }
}
