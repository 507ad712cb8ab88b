namespace Tarvo.Server;

/// <summary>
/// The machine's clock, except that it never goes back while the program runs. If the machine's clock is set back, time continues from the
/// last reading at its usual speed, so that whatever has begun takes as long as it should.
/// </summary>
public sealed class SteadyClock(TimeProvider machine) : TimeProvider
{
    readonly Lock _reading = new();
    DateTimeOffset _last = machine.GetUtcNow();
    long _lastTimestamp = machine.GetTimestamp();

    public override long TimestampFrequency => machine.TimestampFrequency;
    public override TimeZoneInfo LocalTimeZone => machine.LocalTimeZone;

    public override DateTimeOffset GetUtcNow()
    {
        lock (_reading)
        {
            var timestamp = machine.GetTimestamp();
            var (told, passed) = (machine.GetUtcNow(), _last + GetElapsedTime(_lastTimestamp, timestamp));
            (_last, _lastTimestamp) = (told > passed ? told : passed, timestamp);
            return _last;
        }
    }

    public override long GetTimestamp() => machine.GetTimestamp();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        machine.CreateTimer(callback, state, dueTime, period);
}
