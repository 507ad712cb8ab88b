using Tarvo.Data.Logging;
using Xunit.Sdk;
using Xunit.v3;

// The clock, the log and the random numbers are static, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]

namespace Tarvo.Data.Tests;

/// <summary>Puts the program's clock, log and random numbers in the hands of one test, until disposed.</summary>
public sealed class World : IDisposable
{
    readonly DateTime _now = ServerTime.Now;
    readonly Random _lots = GameRandom.Source;
    readonly Action<Log.Level, string> _sink = Log.Sink;
    readonly List<string> _lines = [];

    public World(string now = "2024-05-01T12:00:00")
    {
        Now = now;
        Log.Sink = (level, text) => _lines.Add($"{level}: {text}");
    }

    public string Now
    {
        set => ServerTime.Set(value.ToDateTime(default));
    }

    /// <summary>The result of every random choice from now on.</summary>
    public int Lot
    {
        set => GameRandom.Source = new Loaded(value);
    }

    /// <summary>The lines written since the last call.</summary>
    public IReadOnlyList<string> Lines
    {
        get
        {
            IReadOnlyList<string> lines = [.. _lines];
            _lines.Clear();
            return lines;
        }
    }

    public void Dispose()
    {
        ServerTime.Set(_now);
        GameRandom.Source = _lots;
        Log.Sink = _sink;
    }

    sealed class Loaded(int value) : Random
    {
        public override int Next(int bound) => value;
    }
}
