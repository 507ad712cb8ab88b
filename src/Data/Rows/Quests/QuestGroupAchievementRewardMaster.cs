namespace Tarvo.Data.Master;

/// <summary>The reward of a step of the star box.</summary>
public sealed class QuestGroupAchievementRewardMaster : Record
{
    public string QuestGroupAchievementCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
