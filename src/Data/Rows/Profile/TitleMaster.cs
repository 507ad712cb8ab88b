namespace Tarvo.Data.Master;

/// <summary>A title that the player can show.</summary>
public sealed class TitleMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string Description { get; init; } = "";
    public int SortOrder { get; init; }
}
