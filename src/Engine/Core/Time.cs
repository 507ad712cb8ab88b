namespace Mirel.Engine;

/// <summary>The two clocks: game time, which can be paused or sped up, and unscaled time, which always runs.</summary>
public static class Time
{
    /// <summary>Caps the game time of a frame, so that the game doesn't jump after the window was suspended.</summary>
    const float LongestFrame = 0.1f;

    /// <summary>0 paused, 1 normal, more is faster.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Real seconds since the last frame, never capped.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public static double UnscaledNow { get; private set; }

    /// <summary>Game seconds since the active scene was loaded.</summary>
    public static float SinceSceneLoad => (float)(Now - _sceneLoadedAt);

    public static int Frame { get; private set; }

    static double _sceneLoadedAt;

    internal static void Advance(TimeSpan real)
    {
        Frame++;
        UnscaledDelta = (float)real.TotalSeconds;
        Delta = Math.Min(UnscaledDelta, LongestFrame) * Scale;
        Now += Delta;
        UnscaledNow += UnscaledDelta;
    }

    internal static void SceneLoaded() => _sceneLoadedAt = Now;

    internal static void Reset()
    {
        (Scale, Delta, UnscaledDelta, Now, UnscaledNow, Frame, _sceneLoadedAt) = (1, 0, 0, 0, 0, 0, 0);
    }
}
