using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>Quests of a fair have a record for each of its periods, all others a single one.</summary>
public sealed class QuestsSection
{
    public ByTime<QuestDTO> Records { get; set; } = [];

    /// <summary>How many of the boxes for stars the player has opened, by group.</summary>
    public ByTime<QuestGroupAchievementDTO> StarBoxes { get; set; } = [];
    public List<QuestStageRewardDTO> StageRewards { get; set; } = [];

    /// <summary>The charms' bonuses for the units, by quest category.</summary>
    public ByTime<QuestRevisedStatusDTO> Charms { get; set; } = [];

    /// <summary>The start of a fair's period, in which it is played from the first quest, with new stars. Empty for other quests.</summary>
    public static string BeginOf(GameWorld world, string groupCode) =>
        world.Find<QuestGroupMaster>(groupCode) is { } group
        && world.Find<QuestCategoryMaster>(group.CategoryCode) is { Category: QuestEnum.CATEGORY.Event } fair
            ? fair.BeginningAtText
            : "";
}
