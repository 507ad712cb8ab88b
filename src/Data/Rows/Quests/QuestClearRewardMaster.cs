/*
 * Links an item and its amount to a quest as a clear reward, with flags for first-only, hidden and
 * picked-up rewards.
 */
namespace Tarvo.Data.Master;

/// <summary>A reward for clearing a quest.</summary>
public sealed class QuestClearRewardMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool FirstOnlyFlag { get; init; }
    public bool IsHidden { get; init; }
    public bool IsPickUp { get; init; }
}
