/*
 * Describes a story as plain data; its start and end stay text, so a reader must parse them before
 * comparing.
 */
namespace Tarvo.Data.Master;

public sealed class StoryMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public string SubTitle { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}
