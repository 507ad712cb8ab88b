namespace Tarvo.Data.Master;

/// <summary>What a step of the star box gives.</summary>
public sealed class QuestGroupAchievementRewardMaster : Record
{
    public string QuestGroupAchievementCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
