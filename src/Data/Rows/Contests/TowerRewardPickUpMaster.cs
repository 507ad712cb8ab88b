namespace Tarvo.Data.Master;

/// <summary>The reward featured at a floor.</summary>
public sealed class TowerRewardPickUpMaster : Record
{
    public string TowerCode { get; init; } = "";
    public int Level { get; init; }
    public string ItemCode { get; init; } = "";
}
