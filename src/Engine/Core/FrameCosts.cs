using System.Diagnostics;

namespace Mirel.Engine;

/// <summary>Tells who measures frames what the main thread spends its time on. While nobody listens it costs nothing.</summary>
public static class FrameCosts
{
    static readonly Stack<(long Begun, long Inner)> _running = [];

    /// <summary>Gets each piece of work, with the milliseconds that it took itself: pieces within it are told apart.</summary>
    public static Action<string, double>? Listener { get; set; }

    internal static void Begin()
    {
        if (Listener is not null)
            _running.Push((Stopwatch.GetTimestamp(), 0));
    }

    /// <param name="what">Its name, or the object or the method that did it.</param>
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
