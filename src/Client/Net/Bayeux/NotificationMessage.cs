namespace Faye;

/// <summary>A received message that the client is still handling.</summary>
public sealed class NotificationMessage(Message message)
{
    public Message Message => message;
}
