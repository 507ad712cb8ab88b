namespace Faye;

/// <summary>A received message, for as long as the client is busy with it.</summary>
public sealed class NotificationMessage(Message message)
{
    public Message Message => message;
}
