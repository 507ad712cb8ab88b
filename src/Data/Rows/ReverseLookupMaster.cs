/*
 * Answers, for one item, where it comes from, with one list for each type of source. The entries
 * hold only codes (and, for a gacha, a name), so a reader must look up the quest, group, stage or
 * gacha itself. The lists start as empty, so an item without sources of some type can be looped
 * over without a null check.
 */
namespace Tarvo.Data.Master;

/// <summary>Where an item can be obtained. The item code is the row's key.</summary>
public sealed class ReverseLookupMaster : Record
{
    public string ItemCode { get; init; } = "";
    public IReadOnlyList<ReverseLookupQuestInfoMaster> QuestInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupQuestGroupAchievementInfoMaster> QuestGroupAchievementInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupQuestStageRewardInfoMaster> QuestStageRewardInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupGachaInfoMaster> SealGachaInfos { get; init; } = [];
}

/// <summary>A quest that drops the item, or gives it when first cleared.</summary>
public sealed class ReverseLookupQuestInfoMaster : Record
{
    public string Code { get; init; } = "";
    /// <summary>
    /// Tells the two cases apart: true when the quest gives the item at the first clear, false when
    /// it drops it.
    /// </summary>
    public bool IsFirstClear { get; init; }
}

public sealed class ReverseLookupQuestGroupAchievementInfoMaster : Record
{
    public string QuestGroupAchievementCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
}

public sealed class ReverseLookupQuestStageRewardInfoMaster : Record
{
    public string QuestStageRewardCode { get; init; } = "";
    public string QuestStageCode { get; init; } = "";
}

public sealed class ReverseLookupGachaInfoMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
}
