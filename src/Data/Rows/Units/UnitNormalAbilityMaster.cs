namespace Tarvo.Data.Master;

/// <summary>One ability level of a unit.</summary>
public sealed class UnitNormalAbilityMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public int AbilityLevel { get; init; }
}
