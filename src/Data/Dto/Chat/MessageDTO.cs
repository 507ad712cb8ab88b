/*
 * Carries one chat message together with its sender's profile, so a reader needs no separate
 * player lookup to show it. Both times stay plain text and aren't parsed here. Text that isn't
 * supplied stays empty.
 */
namespace Tarvo.Data.DTO;

/// <summary>A message: a stamp, or a text if <see cref="StampCode"/> is empty.</summary>
public sealed class MessageDTO : Record
{
    public string StampCode { get; init; } = "";
    public string Content { get; init; } = "";
    public string Time { get; init; } = "";
    public string CreatedAt { get; init; } = "";
    public string PlayerDisplayId { get; init; } = "";
    public string PlayerName { get; init; } = "";
    public int PlayerCollectionRank { get; init; }
    public string PlayerCollectionLevelCode { get; init; } = "";
    public string PlayerTitle { get; init; } = "";
    public string PlayerIcon { get; init; } = "";
    public string PlayerIconFrame { get; init; } = "";
    public string EmblemCode { get; init; } = "";
}
