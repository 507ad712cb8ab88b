/*
 * Supplies the label, number and formatted text of a unit's stats. A caller gets the number from
 * Of and passes it to Figure together with the answer of IsPercentage.
 */
using System.Globalization;

namespace Tarvo.Model;

/// <summary>Formats a unit's stats. Ratios are stored in tenths of a per cent.</summary>
public static class StatusText
{
    public static string Name(Enum kind) => kind.GetValue<string>("STATUS_NAME") ?? "";

    public static bool IsPercentage(Enum kind) =>
        kind is StatusType.TYPE.DefenseRatio or StatusType.TYPE.CriticalRatio or StatusType.TYPE.CriticalDamageRatio;

    public static int Of(Enum kind, UnitDTO unit) =>
        kind switch
        {
            StatusType.OTHER_TYPE.Power => unit.GetPower(),
            StatusType.OTHER_TYPE.Cost => unit.GetCost(),
            StatusType.TYPE type => unit.GetDisplayTotalStatus(type),
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "It has no figure here yet."),
        };

    /// <summary>
    /// As a ratio, 125 becomes 12.5 and 120 becomes 12, without a per cent sign. Otherwise 12345
    /// becomes 12,345.
    /// </summary>
    public static string Figure(int value, bool isPercentage) =>
        (isPercentage ? value / 10m : value).ToString("#,0.#", CultureInfo.InvariantCulture);
}
