namespace Tarvo.Server.State;

/// <summary>What belongs to a fair has a record for each of its times; the rest has one for ever.</summary>
public sealed class QuestsSection
{
    public ByTime<QuestDTO> Records { get; set; } = [];

    /// <summary>How far the boxes for stars have been opened, by group.</summary>
    public ByTime<QuestGroupAchievementDTO> StarBoxes { get; set; } = [];
    public List<QuestStageRewardDTO> StageRewards { get; set; } = [];

    /// <summary>What charms add to the units in the quests of a category.</summary>
    public ByTime<QuestRevisedStatusDTO> Charms { get; set; } = [];
}
