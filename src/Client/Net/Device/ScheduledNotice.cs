namespace Tarvo.Shared;

/// <summary>A notice that will be shown at a time of this device.</summary>
/// <param name="Number">For the mark on the program's icon, where there is one.</param>
public sealed record ScheduledNotice(string Title, string Text, DateTimeOffset FireAt, string ChannelID, int Number = 0);
