namespace Tarvo.Shared;

/// <summary>A kind of notices. Of those that wait to be seen, each channel keeps its newest.</summary>
public sealed record NoticeChannel(string Name, string Description);
