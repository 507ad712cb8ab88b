using System.Text.RegularExpressions;

namespace Tarvo.Wander;

/// <summary>Records each kind of fault once, with the player's moves before it, and all moves in a file of their own.</summary>
sealed partial class FaultBook(Plan plan, Relay relay) : IDisposable
{
    const int TrailLength = 10;
    const int LinesKept = 8;

    readonly StreamWriter _file = new(plan.PathOf("faults.txt")) { AutoFlush = true };
    readonly StreamWriter _moves = new(plan.PathOf("moves.txt")) { AutoFlush = true };
    readonly HashSet<string> _kinds = [];
    readonly Queue<string> _trail = new();
    readonly Lock _gate = new();

    public int Count => _kinds.Count;
    public int Exceptions => _kinds.Count(kind => kind.Contains("Exception", StringComparison.Ordinal));

    /// <summary>Removes what differs between texts that are otherwise the same.</summary>
    public static string WithoutNumbers(string text) => Number().Replace(text, "#");

    public void Did(string what)
    {
        lock (_gate)
        {
            _moves.WriteLine(what);
            _trail.Enqueue(what);
            if (_trail.Count > TrailLength)
                _trail.Dequeue();
        }
    }

    /// <summary>Writes a remark between the moves, which may explain a later fault.</summary>
    public void Remark(string remark)
    {
        lock (_gate)
            _moves.WriteLine($"  ! {remark}");
    }

    /// <summary>
    /// Treats an error line as a fault, with two exceptions: a refusal by the server, which is listed apart, and the way back to a contest
    /// that is over, which is meant to end at home.
    /// </summary>
    public void Hear(string error)
    {
        if (
            error.Contains("Connection Error", StringComparison.Ordinal) || error.Contains("掲載期間外のためHome", StringComparison.Ordinal)
        )
            Remark(error.Split('\n')[0]);
        else
            Add(error.Contains('\n') ? error : $"{error}\n{Callers()}");
    }

    static string Callers() =>
        string.Join('\n', Environment.StackTrace.Split('\n').Where(line => line.Contains(" at Tarvo.") && !line.Contains(".Wander.")));

    public void Add(string fault)
    {
        var lines = fault.Split('\n');
        Remark(lines[0]);
        lock (_gate)
            if (_kinds.Add(WithoutNumbers(string.Concat(lines.Take(2)))))
                _file.WriteLine(
                    $"{string.Join('\n', lines.Take(LinesKept))}\n  after: {string.Join(" > ", _trail)}\n  last spoilt: {relay.LastSpoilt}\n"
                );
    }

    public void Dispose()
    {
        _file.Dispose();
        _moves.Dispose();
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
