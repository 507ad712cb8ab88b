using System.Diagnostics;

namespace Mirel.Engine;

/// <summary>Reports what the main thread spends its time on. Costs nothing without a listener.</summary>
public static class FrameCosts
{
    static readonly Stack<(long Begun, long Inner)> _running = [];

    /// <summary>Gets the name of each piece of work and the milliseconds that it took, without those of nested pieces.</summary>
    public static Action<string, double>? Listener { get; set; }

    internal static void Begin()
    {
        if (Listener is not null)
            _running.Push((Stopwatch.GetTimestamp(), 0));
    }

    /// <param name="what">The name of the work, or the object or delegate that did it.</param>
    internal static void End(object what)
    {
        if (Listener is null || !_running.TryPop(out var work))
            return;
        var took = Stopwatch.GetTimestamp() - work.Begun;
        if (_running.TryPop(out var outer))
            _running.Push(outer with { Inner = outer.Inner + took });
        var name = what as string ?? (what is Delegate step ? step.Method.DeclaringType : what.GetType())?.FullName ?? "";
        Listener(name, Stopwatch.GetElapsedTime(work.Inner, took).TotalMilliseconds);
    }
}
