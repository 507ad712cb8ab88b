/*
 * Ties an item to a mission. Amount is filled from item_amount, so the property can't rely on its
 * own name.
 */
namespace Tarvo.Data.Master;

/// <summary>The reward of a mission.</summary>
public sealed class MissionRewardItemMaster : Record
{
    public string Code { get; init; } = "";
    public string MissionCode { get; init; } = "";
    public string ItemCode { get; init; } = "";

    [JsonPropertyName("item_amount")]
    public int Amount { get; init; }
}
