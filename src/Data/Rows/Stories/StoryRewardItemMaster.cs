/*
 * Pairs a story's code with an item and its amount, declaring these fields itself rather than
 * through ItemAmountMaster.
 */
namespace Tarvo.Data.Master;

/// <summary>A reward for a story.</summary>
public sealed class StoryRewardItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
