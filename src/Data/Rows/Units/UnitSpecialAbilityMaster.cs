namespace Tarvo.Data.Master;

/// <summary>One special-ability level of a unit.</summary>
public sealed class UnitSpecialAbilityMaster : Record
{
    public string Code { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public int AbilityLevel { get; init; }
}
