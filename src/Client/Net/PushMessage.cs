namespace Tarvo.Model;

/// <summary>What those who run the game send unasked.</summary>
/// <param name="Notification">None in a message that has nothing to show.</param>
public sealed record PushMessage((string Title, string Body)? Notification);
