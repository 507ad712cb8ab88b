namespace Tarvo.Server.State;

/// <summary>The quests that are open to the player; one that was never won has the count 0.</summary>
public sealed class QuestsSection
{
    public List<QuestDTO> Quests { get; set; } = [];
    public List<QuestGroupAchievementDTO> GroupAchievements { get; set; } = [];
    public List<QuestStageRewardDTO> StageRewards { get; set; } = [];

    /// <summary>What charms add to the units in the quests of a category.</summary>
    public List<QuestRevisedStatusDTO> RevisedStatuses { get; set; } = [];

    /// <summary>The begin of the time of each fair that these lists tell of.</summary>
    public Dictionary<string, string> FairsBegan { get; set; } = [];
}
