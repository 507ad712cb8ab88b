namespace Tarvo.Data.Master;

/// <summary>The quest table that a tower uses from a floor on.</summary>
public sealed class TowerQuestGroupMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int FromLevel { get; init; }
    public string TowerQuestTableCode { get; init; } = "";
}
