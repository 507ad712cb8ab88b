namespace Tarvo.Model;

/// <summary>A push message from the game's operators.</summary>
/// <param name="Notification">Null if there is nothing to show.</param>
public sealed record PushMessage((string Title, string Body)? Notification);
