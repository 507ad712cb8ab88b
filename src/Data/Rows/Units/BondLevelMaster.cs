namespace Tarvo.Data.Master;

/// <summary>A bond level of a level group.</summary>
public sealed class BondLevelMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int Level { get; init; }
}
