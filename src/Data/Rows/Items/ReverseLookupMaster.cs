namespace Tarvo.Data.Master;

/// <summary>The places where an item can be obtained. The item code is the row's key.</summary>
public sealed class ReverseLookupMaster : Record
{
    public string ItemCode { get; init; } = "";
    public IReadOnlyList<ReverseLookupQuestInfoMaster> QuestInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupQuestGroupAchievementInfoMaster> QuestGroupAchievementInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupQuestStageRewardInfoMaster> QuestStageRewardInfos { get; init; } = [];
    public IReadOnlyList<ReverseLookupGachaInfoMaster> SealGachaInfos { get; init; } = [];
}
