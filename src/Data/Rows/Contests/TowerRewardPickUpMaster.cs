namespace Tarvo.Data.Master;

/// <summary>The featured reward of a floor.</summary>
public sealed class TowerRewardPickUpMaster : Record
{
    public string TowerCode { get; init; } = "";
    public int Level { get; init; }
    public string ItemCode { get; init; } = "";
}
