namespace Faye;

/// <summary>A listener of a channel.</summary>
/// <param name="Callback">Takes each message of the channel, whole.</param>
/// <param name="OnSuccessful">Runs each time that the server confirms it, so also after a new handshake.</param>
public sealed record Subscription(string Channel, Action<Message> Callback, FayeCallback? OnSuccessful)
{
    /// <summary>The server has confirmed it, and hasn't forgotten the client since.</summary>
    public bool Subscribed { get; internal set; }
}
