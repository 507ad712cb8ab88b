/*
 * Turns a unit's base values and bonuses into displayed stats, and those into one power number.
 * The Additional methods add up bonuses, and the Total methods add the extra part to the base
 * value and apply the caps. Endurance, SpecialPoint, StatusPower and CriticalPower each turn
 * totals into a share, which TotalPower combines. Overloads that take an IBaseStatusCalculator
 * fetch the capped totals and pass them to the overloads that take plain numbers, which apply no
 * caps themselves. Nothing is stored, so each call computes its result again.
 */
namespace Tarvo.Data;

/// <summary>
/// Computes a unit's displayed stats and their share of its power; no other code does. Ratios are in tenths of a per cent. All arithmetic
/// is exact decimal, so that every screen and the server show the same digits.
/// </summary>
public static class StatusCalculator
{
    /// <summary>
    /// Endurance divides by 1 minus a thousandth of this, so a ratio of 1000 would divide by zero.
    /// </summary>
    public static readonly decimal MAX_DEFENSE_RATIO = 900;
    /// <summary>
    /// Keeps the wait in CriticalPower above zero: it is 0.375 here and would reach 0 at an agility
    /// of 300.
    /// </summary>
    public static readonly decimal MAX_AGILITY = 250;
    /// <summary>
    /// At 1000 the chance of a critical hit is 1. Above it, the share of normal hits in
    /// CriticalPower would turn negative.
    /// </summary>
    public static readonly decimal MAX_CRITICAL_RATIO = 1000;

    /// <summary>Rounds up to three decimal places, despite its name.</summary>
    public static decimal RoundUpTo4SigFig(decimal value) => Math.Ceiling(value * 1000) * 0.001m;

    /// <summary>
    /// Without the flag, the quest's bonus counts as 0 and the other bonuses stay.
    /// </summary>
    public static decimal AdditionalHp(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionHpBonus() + baseStatus.SealPassiveHpBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusHpBonus() : 0
        );

    /// <summary>
    /// Unlike HP, offense and intellect, this stat takes no bonus from seal passives.
    /// </summary>
    public static decimal AdditionalMp(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(baseStatus.CollectionMpBonus(), reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusMpBonus() : 0);

    public static decimal AdditionalOffense(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionOffenseBonus() + baseStatus.SealPassiveOffenseBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusOffenseBonus() : 0
        );

    /// <summary>
    /// Not capped here, because the cap applies to the sum with the base value, in
    /// TotalDefenseRatio.
    /// </summary>
    public static decimal AdditionalDefenseRatio(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionDefenseRatioBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusDefenseRatioBonus() : 0
        );

    public static decimal AdditionalIntellect(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionIntellectBonus() + baseStatus.SealPassiveIntellectBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusIntellectBonus() : 0
        );

    public static decimal AdditionalAgility(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(baseStatus.CollectionAgilityBonus(), reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusAgilityBonus() : 0);

    public static decimal AdditionalCriticalRatio(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionCriticalRatioBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusCriticalRatioBonus() : 0
        );

    public static decimal AdditionalCriticalDamageRatio(IBaseStatusCalculator baseStatus, bool reflectQuestRevisedStatus) =>
        Additional(
            baseStatus.CollectionCriticalDamageRatioBonus(),
            reflectQuestRevisedStatus ? baseStatus.QuestRevisedStatusCriticalDamageRatioBonus() : 0
        );

    /// <summary>
    /// Reads the extra part from AdditionalStatusHp and doesn't call AdditionalHp, so the object
    /// passed in decides which bonuses count. The other Total methods work the same way.
    /// </summary>
    public static decimal TotalHp(IBaseStatusCalculator baseStatus) => Total(baseStatus.BaseStatusHp(), baseStatus.AdditionalStatusHp());

    public static decimal TotalMp(IBaseStatusCalculator baseStatus) => Total(baseStatus.BaseStatusMp(), baseStatus.AdditionalStatusMp());

    public static decimal TotalOffense(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusOffense(), baseStatus.AdditionalStatusOffense());

    public static decimal TotalDefenseRatio(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusDefenseRatio(), baseStatus.AdditionalStatusDefenseRatio(), MAX_DEFENSE_RATIO);

    public static decimal TotalIntellect(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusIntellect(), baseStatus.AdditionalStatusIntellect());

    public static decimal TotalAgility(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusAgility(), baseStatus.AdditionalStatusAgility(), MAX_AGILITY);

    public static decimal TotalCriticalRatio(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusCriticalRatio(), baseStatus.AdditionalStatusCriticalRatio(), MAX_CRITICAL_RATIO);

    public static decimal TotalCriticalDamageRatio(IBaseStatusCalculator baseStatus) =>
        Total(baseStatus.BaseStatusCriticalDamageRatio(), baseStatus.AdditionalStatusCriticalDamageRatio());

    /// <summary>
    /// Passes the capped ratio, which the overload relies on. With 1000 HP and a ratio of 500, the
    /// result is 1000 / 0.5 / 2 = 1000.
    /// </summary>
    public static decimal Endurance(IBaseStatusCalculator baseStatus) => Endurance(TotalHp(baseStatus), TotalDefenseRatio(baseStatus));

    /// <summary>How much damage the unit can take. The cap on defence keeps the divisor at 0.1 or more.</summary>
    public static decimal Endurance(decimal hp, decimal defenseRatio) => hp / (1 - RoundUpTo4SigFig(defenseRatio / 1000)) / 2;

    public static decimal SpecialPoint(IBaseStatusCalculator baseStatus) => SpecialPoint(TotalMp(baseStatus));

    /// <summary>
    /// Needs no rounding: a total with three decimal places keeps at most three when multiplied by
    /// 4.
    /// </summary>
    public static decimal SpecialPoint(decimal mp) => mp * 4;

    public static decimal StatusPower(IBaseStatusCalculator baseStatus) =>
        StatusPower(TotalOffense(baseStatus), TotalIntellect(baseStatus));

    /// <summary>
    /// Offense 100 and intellect 50.5 give 100 + 151.5 = 251.5.
    /// </summary>
    public static decimal StatusPower(decimal offense, decimal intellect) => offense + RoundUpTo4SigFig(intellect * 3);

    public static decimal CriticalPower(IBaseStatusCalculator baseStatus) =>
        CriticalPower(TotalCriticalRatio(baseStatus), TotalCriticalDamageRatio(baseStatus), TotalAgility(baseStatus));

    /// <summary>The average damage factor of a hit, divided by the time between hits: 2.25 at agility 0, 0.375 at its cap.</summary>
    public static decimal CriticalPower(decimal criticalRatio, decimal criticalDamageRatio, decimal agility)
    {
        // Rounding up works in whole tenths of a per cent: a ratio of 123.4 becomes 0.124.
        var chance = RoundUpTo4SigFig(criticalRatio / 1000);
        // The ratio is the extra damage of a critical hit, so 500 gives a factor of 1.5.
        var factor = 1 + RoundUpTo4SigFig(criticalDamageRatio / 1000);
        // More agility shortens the wait: at 100 it is (0 + 6000) / 4000 = 1.5. Above 100 the
        // first term is negative.
        var wait = RoundUpTo4SigFig((RoundUpTo4SigFig((100 - agility) * 30) + 6000) / 4000);
        // Weighs critical hits against normal ones, which count as 1. Chance 0.2, factor 1.5 and
        // wait 1.5 give 1.1 / 1.5, rounded up to 0.734.
        return RoundUpTo4SigFig((chance * factor + (1 - chance)) / wait);
    }

    public static int TotalPower(IBaseStatusCalculator baseStatus) =>
        TotalPower(Endurance(baseStatus), SpecialPoint(baseStatus), StatusPower(baseStatus), CriticalPower(baseStatus));

    /// <summary>
    /// Critical power multiplies only the status share. Endurance 1000, special 400, status 250.5
    /// and critical 0.734 give 1583.867, rounded up to 1584. The cast throws an OverflowException
    /// if the result doesn't fit an int.
    /// </summary>
    public static int TotalPower(decimal endurance, decimal special, decimal status, decimal critical) =>
        (int)Math.Ceiling(endurance + special + status * critical);

    /// <summary>
    /// Adds before rounding, so that the sum is rounded up only once: 0.0004 + 0.0004 gives 0.001,
    /// not 0.002.
    /// </summary>
    static decimal Additional(decimal bonus, decimal questRevisedBonus) => RoundUpTo4SigFig(bonus + questRevisedBonus);

    /// <summary>
    /// Without a bound, the default leaves the sum as it is. The caps are whole numbers, so
    /// rounding up after the comparison can't exceed them. There is no lower limit.
    /// </summary>
    static decimal Total(int basis, decimal additional, decimal bound = decimal.MaxValue) =>
        RoundUpTo4SigFig(Math.Min(basis + additional, bound));
}
