namespace Tarvo.Data.DTO;

/// <summary>How far the achievement rewards of a quest group have been received.</summary>
public sealed class QuestGroupAchievementDTO : Record
{
    public long Id { get; set; }
    public string QuestGroupCode { get; set; } = "";
    public string LatestReceivedAchievementCode { get; set; } = "";
}
