namespace Faye;

/// <param name="Callback">Called with each complete message of the channel, not just its data.</param>
/// <param name="OnSuccessful">Called each time the server confirms the subscription, so also after a new handshake.</param>
public sealed record Subscription(string Channel, Action<Message> Callback, FayeCallback? OnSuccessful)
{
    /// <summary>Whether the server has confirmed the subscription, and hasn't forgotten the client since.</summary>
    public bool Subscribed { get; internal set; }
}
