/*
 * Identifies a quest group achievement that ReverseLookupMaster lists as an item's source.
 */
namespace Tarvo.Data.Master;

public sealed class ReverseLookupQuestGroupAchievementInfoMaster : Record
{
    public string QuestGroupAchievementCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
}
