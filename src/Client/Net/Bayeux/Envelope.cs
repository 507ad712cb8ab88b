namespace Faye;

/// <summary>A message that the server has yet to answer.</summary>
sealed class Envelope(Message message, Scheduler scheduler)
{
    public Message Message => message;
    public Scheduler Scheduler => scheduler;

    /// <summary>The send that is under way.</summary>
    public Transport.Request? Request { get; set; }

    /// <summary>The wait for the answer, or for the next try.</summary>
    public IDisposable? Timer { get; set; }

    public void StopTimer()
    {
        Timer?.Dispose();
        Timer = null;
    }
}
