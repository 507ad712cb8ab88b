/*
 * Identifies a quest stage reward that ReverseLookupMaster lists as an item's source.
 */
namespace Tarvo.Data.Master;

public sealed class ReverseLookupQuestStageRewardInfoMaster : Record
{
    public string QuestStageRewardCode { get; init; } = "";
    public string QuestStageCode { get; init; } = "";
}
