/*
 * Ties an item and its amount to one scheduled day through LoginBonusScheduleCode.
 */
namespace Tarvo.Data.Master;

/// <summary>The reward of a day.</summary>
public sealed class LoginBonusRewardItemMaster : Record
{
    public string Code { get; init; } = "";
    public string LoginBonusScheduleCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
