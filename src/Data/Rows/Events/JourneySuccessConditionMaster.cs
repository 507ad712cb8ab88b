using System.Globalization;

namespace Tarvo.Data.Master;

/// <summary>A unit property that increases the chance of a great success.</summary>
public sealed class JourneySuccessConditionMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public JourneyEnum.KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int Percent { get; init; }

    /// <summary>An unreadable value becomes one that no unit has.</summary>
    public int Value => int.TryParse(KindCode, CultureInfo.InvariantCulture, out var value) ? value : -1;

    public bool Fits(UnitMaster unit) =>
        Kind switch
        {
            JourneyEnum.KIND.AttributeKind => Value == (int)UnitEnum.ELEMENT.All || Value == (int)unit.ElementType,
            JourneyEnum.KIND.Category => Value == (int)unit.Category,
            JourneyEnum.KIND.Kind => Value == (int)unit.Kind,
            _ => false,
        };
}
