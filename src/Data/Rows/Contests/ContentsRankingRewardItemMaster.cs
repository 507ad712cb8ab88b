namespace Tarvo.Data.Master;

/// <summary>The reward for a range of ranks.</summary>
public sealed class ContentsRankingRewardItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string RankingBorderCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
