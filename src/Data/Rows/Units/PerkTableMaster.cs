namespace Tarvo.Data.Master;

/// <summary>The perks that can be drawn together.</summary>
public sealed class PerkTableMaster : Record
{
    public string Code { get; init; } = "";
    public IReadOnlyList<PerkTableContentMaster> ContentMasters { get; init; } = [];
}
