namespace Tarvo.Data.Master;

/// <summary>A course of a pass.</summary>
public sealed class BattlePassCourseMaster : Record
{
    public string Code { get; init; } = "";
    public string BattlePassCode { get; init; } = "";
    public string Name { get; init; } = "";
    public bool IsPaid { get; init; }
    public string BattlePassRewardItemGroupCode { get; init; } = "";
    public int SortOrder { get; init; }
}
