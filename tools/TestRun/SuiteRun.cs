using System.Diagnostics;
using System.Xml;
using System.Xml.Linq;

namespace Tarvo.TestRun;

/// <summary>One process that runs a suite's tests, or some of them.</summary>
/// <param name="Name">The name of its files in the results.</param>
/// <param name="Suite">The folder and program below "tests".</param>
/// <param name="Filters">Select the tests; empty for all.</param>
sealed record SuiteRun(string Name, string Suite, string[] Filters)
{
    /// <summary>A test that still runs after these seconds has hung.</summary>
    const int Longest = 600;

    string _written = "";
    int _exitCode;

    /// <summary>Empty when the process ended without a result.</summary>
    public XElement Result { get; private set; } = new("assemblies");

    public int Passed => Sum("passed");
    public int Failed => Sum("failed") + Sum("errors") + (HasCrashed ? 1 : 0);
    public int Skipped => Sum("skipped");

    /// <summary>Whether the process crashed, or would have if the runner didn't survive exceptions on other threads.</summary>
    bool HasCrashed => Result.IsEmpty || _exitCode is not (0 or 1) || _written.Contains("[FATAL ERROR]");

    public static ProcessStartInfo Program(string suite, params IEnumerable<string> arguments) =>
        new(Path.GetFullPath($"tests/{suite}/bin/Release/net10.0/{suite}{(OperatingSystem.IsWindows() ? ".exe" : "")}"), arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };

    public async Task Finish(string results, int threads)
    {
        var file = Path.Combine(results, Name);
        string[] usual = ["-noLogo", "-noColor", "-reporter", "quiet", "-maxThreads", $"{threads}", "-longRunning", $"{Longest}"];
        using var process = Process.Start(Program(Suite, [.. usual, "-result-xml", $"{file}.xml", .. Filters]))!;
        AppDomain.CurrentDomain.ProcessExit += End;
        using (var log = TextWriter.Synchronized(new StreamWriter($"{file}.log") { AutoFlush = true }))
        {
            process.OutputDataReceived += Write;
            process.ErrorDataReceived += Write;
            process.BeginOutputReadLine();
            process.BeginErrorReadLine();
            await process.WaitForExitAsync();

            void Write(object sender, DataReceivedEventArgs line)
            {
                // The last event has no line.
                if (line.Data is null)
                    return;
                log.WriteLine(line.Data);
                // The runner names a test that hangs, but keeps waiting for it.
                if (line.Data.Contains("[Long Running Test]"))
                    process.Kill();
            }
        }
        AppDomain.CurrentDomain.ProcessExit -= End;
        _exitCode = process.ExitCode;
        _written = File.ReadAllText($"{file}.log");
        try
        {
            Result = XElement.Load($"{file}.xml");
        }
        catch (Exception error) when (error is IOException or XmlException)
        {
            // The process has crashed, and is reported as such.
        }

        void End(object? sender, EventArgs e) => process.Kill();
    }

    public void Tell()
    {
        if (Failed > 0)
            Console.Write(_written);
        if (HasCrashed)
            Console.WriteLine($"failed {Name} as a whole: its process ended with code {_exitCode}");
        foreach (var test in Result.Descendants("test").Where(static test => test.Attribute("result")?.Value == "Fail"))
            Console.WriteLine($"failed {test.Attribute("name")?.Value}");
        Console.WriteLine($"{Name}: {Passed} passed, {Failed} failed, {Result.Elements("assembly").Sum(Seconds):0.0} s");
    }

    public static double Seconds(XElement part) => (double?)part.Attribute("time") ?? 0;

    int Sum(string count) => Result.Elements("assembly").Sum(assembly => (int?)assembly.Attribute(count) ?? 0);
}
