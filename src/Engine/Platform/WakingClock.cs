using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Mirel.Engine;

/// <summary>
/// Keeps running while the machine sleeps. Except on Windows, a <see cref="Stopwatch"/> stops then, and countdowns would fall behind.
/// </summary>
static unsafe partial class WakingClock
{
    /// <summary>CLOCK_MONOTONIC on a Mac, CLOCK_BOOTTIME on Linux.</summary>
    static readonly int _clock = OperatingSystem.IsMacOS() ? 6 : 7;

    public static TimeSpan Now
    {
        get
        {
            var time = stackalloc nint[2];
            return !OperatingSystem.IsWindows() && Read(_clock, time) == 0
                ? TimeSpan.FromSeconds(time[0], microseconds: time[1] / 1000)
                : Stopwatch.GetElapsedTime(0);
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, nint* time);
}
