namespace Tarvo.Server.Tests;

/// <summary>A clock that moves only when told.</summary>
public sealed class TestClock : TimeProvider
{
    /// <summary>A Wednesday noon in Japan.</summary>
    public DateTimeOffset Now { get; set; } = new(2031, 5, 14, 12, 0, 0, TimeSpan.FromHours(9));

    public override DateTimeOffset GetUtcNow() => Now.ToUniversalTime();
}
