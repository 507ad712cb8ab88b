using System.Diagnostics;
using System.Runtime.InteropServices;
using Tarvo.TestRun;

// Runs what ./test and test.cmd have built, from the project's folder. TEST_PROCESSES sets how many processes run at a time.
var clock = Stopwatch.StartNew();
var cores = Environment.ProcessorCount;
var processes =
    int.TryParse(Environment.GetEnvironmentVariable("TEST_PROCESSES"), out var wanted) && wanted > 0 ? wanted
    : cores > 8 ? 6
    : cores > 2 ? cores * 3 / 4
    : cores;

const string results = "out/tests";
if (Directory.Exists(results))
    Directory.Delete(results, recursive: true);
Directory.CreateDirectory(results);

string[] filters = [.. args.Select(static word => word.Replace("--filter-", "-"))];
var others = Directory.GetDirectories("tests", "*.Tests").Select(static folder => Path.GetFileName(folder)).Order(StringComparer.Ordinal);
SuiteRun[] runs =
[
    new("Server.Tests", "Server.Tests", filters),
    .. filters.Length > 0 ? [new("Client.Tests", "Client.Tests", filters)] : ClassTimes.Deal("Client.Tests", Math.Max(1, processes - 1)),
    .. others.Except(["Server.Tests", "Client.Tests"]).Select(suite => new SuiteRun(suite, suite, filters)),
];

// A normal exit ends the processes too.
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, static _ => Environment.Exit(130));
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, static _ => Environment.Exit(143));

// They start in this order, as processes become free. The world is painted only once, since they share the content.
await Parallel.ForEachAsync(runs, new ParallelOptions { MaxDegreeOfParallelism = processes }, async (run, _) =>
    await run.Finish(results, processes)
);

foreach (var run in runs)
    run.Tell();
if (filters.Length == 0)
    ClassTimes.Keep(runs.Where(static run => run.Suite == "Client.Tests"));

var (passed, failed) = (runs.Sum(static run => run.Passed), runs.Sum(static run => run.Failed));
Console.WriteLine(
    $"""

    Test run summary after {clock.Elapsed.TotalSeconds:0} s:
      failed: {failed}
      succeeded: {passed}
      skipped: {runs.Sum(static run => run.Skipped)}
    """
);
return failed == 0 && passed > 0 ? 0 : 1;
