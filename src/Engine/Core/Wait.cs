namespace Mirel.Engine;

/// <summary>
/// Lets code on the main thread await conditions. None completes within its own call: each is first checked in the next frame, then once
/// per frame, in order of registration. A condition that holds resumes its caller before the next one is checked.
/// </summary>
public static class Wait
{
    public static Task NextFrame(CancellationToken token = default) => Frames(1, token);

    public static Task Frames(int count, CancellationToken token = default)
    {
        var end = Time.Frame + Math.Max(1, count);
        return Stage.Current.Waits.Add(() => Time.Frame >= end, token);
    }

    public static Task Until(Func<bool> condition, CancellationToken token = default) => Stage.Current.Waits.Add(condition, token);

    public static Task While(Func<bool> condition, CancellationToken token = default) => Stage.Current.Waits.Add(() => !condition(), token);

    /// <summary>Game time unless marked unscaled.</summary>
    public static Task Delay(double milliseconds, bool unscaled = false, CancellationToken token = default)
    {
        var left = milliseconds / 1000;
        return Stage.Current.Waits.Add(() => (left -= unscaled ? Time.UnscaledDelta : Time.Delta) <= 1e-6, token);
    }

    public static Task EndOfFrame(CancellationToken token = default) =>
        Stage.Current.EndWaits.Add(static () => true, token, sameFrame: true);
}
