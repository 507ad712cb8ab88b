namespace Tarvo.Model;

/// <summary>Two units that change places. Null for an empty place.</summary>
public sealed class ExchangeUnit(UnitDTO? sourceUnit, UnitDTO? targetUnit)
{
    public UnitDTO? SourceUnit { get; set; } = sourceUnit;
    public UnitDTO? TargetUnit { get; set; } = targetUnit;
}
