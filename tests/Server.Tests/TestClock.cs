using Microsoft.Extensions.Time.Testing;

namespace Tarvo.Server.Tests;

/// <summary>
/// A clock that advances only when a test sets it, and then fires the timers that are due. It starts at noon on a Wednesday in Japan.
/// </summary>
public sealed class TestClock() : FakeTimeProvider(new DateTimeOffset(2031, 5, 14, 12, 0, 0, TimeSpan.FromHours(9)))
{
    public DateTimeOffset Now
    {
        get => GetUtcNow().ToOffset(TimeSpan.FromHours(9));
        set
        {
            if (value < GetUtcNow())
                AdjustTime(value);
            else
                SetUtcNow(value);
        }
    }
}
