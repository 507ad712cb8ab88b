using System.Diagnostics;

namespace Tarvo.Bench;

/// <summary>Measures two things alternately, so that the machine's other load affects both alike.</summary>
static class Turns
{
    /// <summary>Returns the median time of each, in milliseconds.</summary>
    public static (double First, double Second) Measure(Action first, Action second, int rounds = 31)
    {
        first();
        second();
        var (firsts, seconds) = (new List<double>(), new List<double>());
        for (var i = 0; i < rounds; i++)
        {
            firsts.Add(Time(first));
            seconds.Add(Time(second));
        }
        return (Middle(firsts), Middle(seconds));
    }

    public static double Time(Action action)
    {
        var watch = Stopwatch.StartNew();
        action();
        return watch.Elapsed.TotalMilliseconds;
    }

    public static double Middle(List<double> times)
    {
        times.Sort();
        return times[times.Count / 2];
    }
}
