namespace Faye;

/// <summary>Decides how long a message waits for its reply, when it is resent, and when to give up.</summary>
/// <param name="interval">Seconds before a failed send is repeated.</param>
/// <param name="timeout">Seconds to wait for the reply to one send.</param>
/// <param name="attempts">The maximum number of sends.</param>
/// <param name="deadline">In server time. The default means none.</param>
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
