/*
 * Holds one quest map's texts, asset name and music name as plain data, identified by its code.
 */
namespace Tarvo.Data.Master;

/// <summary>A quest map of its own.</summary>
public sealed class QuestMapMaster : Record
{
    public long ID { get; init; }
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public string BgmName { get; init; } = "";
}
