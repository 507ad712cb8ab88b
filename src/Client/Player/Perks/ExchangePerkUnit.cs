namespace Tarvo.Model;

/// <summary>Two units of the perk party that change places.</summary>
public sealed class ExchangePerkUnit(UnitDTO? sourceUnit, UnitDTO? targetUnit)
{
    public UnitDTO? SourceUnit { get; set; } = sourceUnit;
    public UnitDTO? TargetUnit { get; set; } = targetUnit;
}
