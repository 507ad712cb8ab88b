namespace Tarvo.Data.DTO;

/// <summary>The last achievement reward of a quest group that the player has claimed.</summary>
public sealed class QuestGroupAchievementDTO : Record
{
    public long Id { get; set; }
    public string QuestGroupCode { get; set; } = "";
    public string LatestReceivedAchievementCode { get; set; } = "";
}
