/*
 * Holds one album level's number, cost and limits as plain data; CollectionLevelRewardItemMaster
 * rows name their level through CollectionLevelCode.
 */
namespace Tarvo.Data.Master;

/// <summary>A level of the seal album.</summary>
public sealed class CollectionLevelMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Level { get; init; }
    public int InitialCost { get; init; }
    public int MaxHoldCountInHand { get; init; }
    public int MaxRegularSealCount { get; init; }
    public string AssetName { get; init; } = "";
}
