/*
 * Compares two states of a unit and returns a text for each figure that differs. Differences are
 * unitA minus unitB, so the later state must come first for a gain to be positive.
 */
using System.Globalization;

namespace Tarvo.Model;

/// <summary>Lists the changes from a growth step as short texts.</summary>
public sealed class UnitDiffChecker
{
    public IReadOnlyList<string> GetBaseStatusDiffTexts(UnitDTO unitA, UnitDTO unitB)
    {
        var texts = new List<string>();
        // The difference is a decimal, so dividing by 10 keeps the tenths: ratios of 125 and 120
        // give 0.5.
        foreach (var type in StatusType.GetTypesWithoutMP())
            Add(type, GetTotalStatusDiff(type, unitA, unitB) / (StatusText.IsPercentage(type) ? 10 : 1));
        foreach (var type in StatusType.GetOtherTypes().Reverse())
            Add(type, StatusText.Of(type, unitA) - StatusText.Of(type, unitB));
        return texts;

        void Add(Enum kind, decimal difference)
        {
            // A loss shows its minus sign, but a gain gets no plus.
            if (difference != 0)
                texts.Add(StatusText.Name(kind) + difference.ToString("0.#", CultureInfo.InvariantCulture));
        }
    }

    public decimal GetTotalStatusDiff(StatusType.TYPE checkType, UnitDTO unitA, UnitDTO unitB) =>
        unitA.GetDisplayTotalStatus(checkType) - unitB.GetDisplayTotalStatus(checkType);

    public decimal GetBaseStatusDiff(StatusType.TYPE checkType, UnitDTO unitA, UnitDTO unitB) =>
        unitA.GetDisplayBaseStatus(checkType) - unitB.GetDisplayBaseStatus(checkType);
}
