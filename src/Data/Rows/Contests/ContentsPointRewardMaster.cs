/*
 * Ties an item and its amount to a ContentsPointItemMaster step, whose Code is stored in
 * ContentsPointItemCode.
 */
namespace Tarvo.Data.Master;

/// <summary>The reward of a step.</summary>
public sealed class ContentsPointRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ContentsPointItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
