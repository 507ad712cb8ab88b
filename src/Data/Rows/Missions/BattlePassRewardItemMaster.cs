/*
 * Ties an item and its amount to one level within a reward group, which courses refer to by code.
 */
namespace Tarvo.Data.Master;

/// <summary>The reward of a level.</summary>
public sealed class BattlePassRewardItemMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool IsPickup { get; init; }
}
