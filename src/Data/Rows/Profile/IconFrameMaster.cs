/*
 * Holds one icon frame's display texts, asset name and sort position as plain data, set only at
 * initialisation.
 */
namespace Tarvo.Data.Master;

/// <summary>A frame around the player's icon.</summary>
public sealed class IconFrameMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public int SortOrder { get; init; }
}
