namespace Tarvo.Wander;

/// <summary>
/// The server's clock. Frames advance it, as they do the client's, so that both sides agree on the time. Hours pass in a run: stamina
/// recovers, and journeys return.
/// </summary>
sealed class GameClock(DateTimeOffset start) : TimeProvider
{
    double _secondsPlayed;

    public void Set(double secondsPlayed) => Volatile.Write(ref _secondsPlayed, secondsPlayed);

    public override DateTimeOffset GetUtcNow() => start.ToUniversalTime().AddSeconds(Volatile.Read(ref _secondsPlayed));
}
