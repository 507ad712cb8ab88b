using System.Diagnostics;
using System.Globalization;

namespace Tarvo.TestRun;

/// <summary>
/// A process has only one stage, so its tests run one after the other. The client's test classes are therefore divided among several
/// processes, by the seconds that each took when it last ran on this machine.
/// </summary>
static class ClassTimes
{
    static readonly string _file = Path.Combine(Path.GetTempPath(), "tarvo-test-times");

    /// <summary>Assigns the longest classes first, each to the process with the least to do.</summary>
    public static IEnumerable<SuiteRun> Deal(string suite, int count)
    {
        var known = Read();
        var hands = Enumerable.Range(0, count).Select(static _ => new List<string>()).ToArray();
        var loads = new double[count];
        foreach (
            var (name, seconds) in Classes(suite)
                .Select(Guess)
                .OrderByDescending(static each => each.Seconds)
                .ThenBy(static each => each.Name)
        )
        {
            var least = Array.IndexOf(loads, loads.Min());
            loads[least] += seconds + 0.01;
            hands[least].AddRange("-class", name);
        }
        // Without any class, the suite can't start. The first process runs it whole, and reports that.
        return hands
            .Where(static (hand, i) => hand.Count > 0 || i == 0)
            .Select((hand, i) => new SuiteRun($"{suite}.{i + 1}", suite, [.. hand]));

        // Half a second for each test until it has been measured.
        (string Name, double Seconds) Guess(IGrouping<string, string> tests) =>
            (tests.Key, known.TryGetValue(tests.Key, out var seconds) ? seconds : tests.Count() / 2.0);
    }

    public static void Keep(IEnumerable<SuiteRun> runs) =>
        File.WriteAllLines(
            _file,
            runs.SelectMany(static run => run.Result.Descendants("test"))
                .GroupBy(static test => test.Attribute("type")?.Value, SuiteRun.Seconds)
                .Select(static times => string.Create(CultureInfo.InvariantCulture, $"{times.Key} {times.Sum()}"))
        );

    static Dictionary<string, double> Read()
    {
        var times = new Dictionary<string, double>();
        if (File.Exists(_file))
            foreach (var line in File.ReadLines(_file))
                if (line.Split(' ') is [var name, var text] && double.TryParse(text, CultureInfo.InvariantCulture, out var seconds))
                    times[name] = seconds;
        return times;
    }

    /// <summary>The names of all tests, by their class.</summary>
    static IEnumerable<IGrouping<string, string>> Classes(string suite)
    {
        using var process = Process.Start(SuiteRun.Program(suite, "-noLogo", "-noColor", "-list", "methods"))!;
        process.ErrorDataReceived += static (_, line) => Console.Error.WriteLine(line.Data);
        process.BeginErrorReadLine();
        var names = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries);
        return names
            .Where(static name => name.StartsWith("Tarvo.", StringComparison.Ordinal))
            .ToLookup(static name => name[..name.LastIndexOf('.')]);
    }
}
