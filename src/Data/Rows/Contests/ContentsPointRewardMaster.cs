namespace Tarvo.Data.Master;

/// <summary>What a step gives.</summary>
public sealed class ContentsPointRewardMaster : Record
{
    public string Code { get; init; } = "";
    public string ContentsPointItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
