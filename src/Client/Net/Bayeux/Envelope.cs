namespace Faye;

/// <summary>A message that the server has yet to answer.</summary>
sealed class Envelope(Message message, Scheduler scheduler)
{
    public Message Message => message;
    public Scheduler Scheduler => scheduler;

    /// <summary>The send in progress; null between two tries.</summary>
    public Transport.Request? Request { get; set; }

    /// <summary>The timeout for the reply, or the delay before the next try.</summary>
    public IDisposable? Timer { get; set; }

    public void StopTimer()
    {
        Timer?.Dispose();
        Timer = null;
    }
}
