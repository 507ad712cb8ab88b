namespace Tarvo.Shared;

/// <summary>A notice for a given time on the device's clock.</summary>
/// <param name="Number">The number for the badge on the program's icon, on systems that show one.</param>
public sealed record ScheduledNotice(string Title, string Text, DateTimeOffset FireAt, string ChannelID, int Number = 0);
