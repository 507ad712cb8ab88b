using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Mirel.Engine;

/// <summary>Goes on while the machine sleeps. On Linux a <see cref="Stopwatch"/> stands still then, and would leave all countdowns behind.</summary>
static unsafe partial class WakingClock
{
    const int BootTime = 7;

    public static TimeSpan Now
    {
        get
        {
            var time = stackalloc nint[2];
            return OperatingSystem.IsLinux() && Read(BootTime, time) == 0
                ? TimeSpan.FromSeconds(time[0], microseconds: time[1] / 1000)
                : Stopwatch.GetElapsedTime(0);
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, nint* time);
}
