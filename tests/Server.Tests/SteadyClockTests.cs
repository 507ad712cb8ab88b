using Microsoft.Extensions.Time.Testing;

namespace Tarvo.Server.Tests;

public sealed class SteadyClockTests
{
    /// <summary>
    /// The machine's clock is changed by some minutes, and time passes. The server's clock then shows this many minutes since its start.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(60, 65)]
    [InlineData(-2, 5)]
    [InlineData(-600, 5)]
    public void Time_never_goes_back_and_never_stands_still(int minutes, int expected)
    {
        var machine = new MachineClock();
        var clock = new SteadyClock(machine);
        var start = clock.GetUtcNow();

        machine.PutOn += TimeSpan.FromMinutes(minutes);
        var then = clock.GetUtcNow();
        machine.Advance(TimeSpan.FromMinutes(5));

        Assert.True(then >= start);
        Assert.Equal(start.AddMinutes(expected), clock.GetUtcNow());
    }

    /// <summary>A clock that can be set, on a machine whose time stamps always advance.</summary>
    sealed class MachineClock : FakeTimeProvider
    {
        public TimeSpan PutOn { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + PutOn;

        public override long GetTimestamp() => base.GetUtcNow().Ticks;
    }
}
