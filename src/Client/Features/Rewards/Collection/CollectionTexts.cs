using System.Globalization;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>Formats the album's bonuses.</summary>
public static class CollectionTexts
{
    /// <summary>Formats hundredths of a per cent.</summary>
    public static string Percent(int value) => string.Create(CultureInfo.InvariantCulture, $"+{value * .01:0.##}%");

    public static string Support(SealStatus.SupportBonus kind, int value) =>
        kind == SealStatus.SupportBonus.SpecialAbilityPoint
            ? string.Create(CultureInfo.InvariantCulture, $"+{value / 10m:0.0}%")
            : $"+{value}";

    /// <summary>Returns the support of a kind that a seal gives at its current limit break.</summary>
    public static int SupportOf(this SealDTO seal, SealStatus.SupportBonus kind) =>
        seal.NowLimitBreakMaster is not { } row
            ? 0
            : kind switch
            {
                SealStatus.SupportBonus.Offense => row.Offense,
                SealStatus.SupportBonus.Hp => row.Hp,
                SealStatus.SupportBonus.Intellect => row.Intellect,
                _ => row.SpecialAbilityPoint,
            };
}
