/*
 * Links an amount of one item to a quest stage by the stage's code, as plain data.
 */
namespace Tarvo.Data.Master;

/// <summary>A reward for completing a stage.</summary>
public sealed class QuestStageRewardMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestStageCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
