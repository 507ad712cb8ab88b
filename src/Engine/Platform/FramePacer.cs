using System.Diagnostics;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>Keeps frames evenly spaced. The game's clocks rely on at most 60 per second.</summary>
sealed class FramePacer
{
    readonly Stopwatch _clock = Stopwatch.StartNew();
    TimeSpan _due;

    /// <summary>Sleeps until the next frame is due. After a late frame, the following ones don't hurry to catch up.</summary>
    public void Wait(int framesPerSecond)
    {
        _due += TimeSpan.FromSeconds(1.0 / framesPerSecond);
        var rest = _due - _clock.Elapsed;
        if (rest > TimeSpan.Zero)
            SDL_DelayNS((ulong)(rest.TotalMilliseconds * SDL_NS_PER_MS));
        else
            _due = _clock.Elapsed;
    }
}
