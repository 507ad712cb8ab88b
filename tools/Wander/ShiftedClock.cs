namespace Tarvo.Wander;

/// <summary>Runs like the machine's clock, from noon in Japan of another day.</summary>
sealed class ShiftedClock(DateOnly day) : TimeProvider
{
    readonly TimeSpan _shift = new DateTimeOffset(day, new TimeOnly(12, 0), TimeSpan.FromHours(9)) - System.GetUtcNow();

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + _shift;
}
