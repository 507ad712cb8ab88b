namespace Faye;

/// <summary>Says how long a message waits for its answer, when it is sent again, and whether it is still worth sending.</summary>
/// <param name="interval">Seconds before a failed send is repeated.</param>
/// <param name="timeout">Seconds to wait for the answer to one send.</param>
/// <param name="attempts">The most sends.</param>
/// <param name="deadline">By the server's clock; none when left out.</param>
public sealed class Scheduler(float interval, float timeout, int attempts = Scheduler.Unlimited, DateTime deadline = default)
{
    public const int Unlimited = -1;

    int _localAttempts;

    public float Interval => interval;
    public float Timeout => timeout;

    public bool IsDeliverable() =>
        (attempts == Unlimited || _localAttempts < attempts) && (deadline == default || ServerTime.Now <= deadline);

    /// <summary>Counts one send.</summary>
    public void Send() => _localAttempts++;
}
