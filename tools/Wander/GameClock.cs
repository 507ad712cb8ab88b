namespace Tarvo.Wander;

/// <summary>
/// The server's clock. Frames move it on, as they do the client's: hours pass in a run, stamina and journeys come back, and the two
/// sides agree on the time.
/// </summary>
sealed class GameClock(DateTimeOffset start) : TimeProvider
{
    double _secondsPlayed;

    public void Set(double secondsPlayed) => Volatile.Write(ref _secondsPlayed, secondsPlayed);

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(Volatile.Read(ref _secondsPlayed));
}
