namespace Tarvo.Data.Master;

/// <summary>A table of perks to draw from.</summary>
public sealed class PerkTableMaster : Record
{
    public string Code { get; init; } = "";
    public IReadOnlyList<PerkTableContentMaster> ContentMasters { get; init; } = [];
}
