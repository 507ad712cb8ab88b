namespace Tarvo.Shared;

/// <summary>A category of notices. Only the newest of each waits to be shown.</summary>
public sealed record NoticeChannel(string Name, string Description);
