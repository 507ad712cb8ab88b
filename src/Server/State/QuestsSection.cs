namespace Tarvo.Server.State;

/// <summary>
/// The quests that are open to the player; one that was never won has the count 0. Records that are of another day, or of another time of a
/// fair, lie elsewhere until their date is there again.
/// </summary>
public sealed class QuestsSection
{
    /// <summary>The game day that the daily counts are of.</summary>
    public DateOnly Day { get; set; }
    public List<QuestDTO> Quests { get; set; } = [];
    public List<QuestGroupAchievementDTO> GroupAchievements { get; set; } = [];
    public List<QuestStageRewardDTO> StageRewards { get; set; } = [];

    /// <summary>What charms add to the units in the quests of a category.</summary>
    public List<QuestRevisedStatusDTO> RevisedStatuses { get; set; } = [];

    /// <summary>The begin of each fair that the lists tell of.</summary>
    public Dictionary<string, string> FairsBegan { get; set; } = [];
}
