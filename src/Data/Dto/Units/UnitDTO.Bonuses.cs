/*
 * Computes what equipment, the collection, the seal passive and a quest's revised status each
 * contribute to a unit's stats. A collection or quest bonus turns its source into a ratio, rounds
 * that up, multiplies it by the base value and rounds again, while the critical stats use the
 * ratio itself. These results are stored on first read, so Reckon must have set the base values
 * before, and later changes to a base value or a source show only after ResetBonuses. Equipment
 * and seal bonuses are read afresh on each call.
 */
namespace Tarvo.Data.DTO;

/// <summary>
/// Each bonus on the unit's stats. Normal stats grow by a share of their base, the two critical ones by a flat amount. Each bonus is
/// computed once and cached until <see cref="ResetParameter"/>.
/// </summary>
public sealed partial class UnitDTO
{
    /// <summary>
    /// Null means not computed yet. A computed 0 is a valid result and is kept, which a plain
    /// decimal couldn't tell apart.
    /// </summary>
    decimal? CollectionHp { get; set; }
    decimal? CollectionMp { get; set; }
    decimal? CollectionOffense { get; set; }
    decimal? CollectionDefenseRatio { get; set; }
    decimal? CollectionIntellect { get; set; }
    decimal? CollectionAgility { get; set; }
    decimal? CollectionCriticalRatio { get; set; }
    decimal? CollectionCriticalDamageRatio { get; set; }

    /// <summary>
    /// Filled only while QuestRevisedStatus is set. A value computed for one status stays until
    /// ResetBonuses, even if another status is assigned in between.
    /// </summary>
    decimal? QuestRevisedStatusHp { get; set; }
    decimal? QuestRevisedStatusMp { get; set; }
    decimal? QuestRevisedStatusOffense { get; set; }
    decimal? QuestRevisedStatusDefenseRatio { get; set; }
    decimal? QuestRevisedStatusIntellect { get; set; }
    decimal? QuestRevisedStatusAgility { get; set; }
    decimal? QuestRevisedStatusCriticalRatio { get; set; }
    decimal? QuestRevisedStatusCriticalDamageRatio { get; set; }

    /// <summary>Rounds up to three decimal places.</summary>
    public static decimal RoundUpTo4SigFig(decimal value) => StatusCalculator.RoundUpTo4SigFig(value);

    /// <summary>Rounds up to four decimal places.</summary>
    public static decimal RoundUpTo5SigFig(decimal value) => Math.Ceiling(value * 10000) * 0.0001m;

    /// <summary>
    /// The base values already contain the level, attainment, evolution and equipment rows that
    /// Reckon adds up.
    /// </summary>
    public int BaseStatusHp() => BaseHp;

    public int BaseStatusMp() => BaseMp;

    public int BaseStatusOffense() => BaseOffense;

    public int BaseStatusDefenseRatio() => BaseDefenseRatio;

    public int BaseStatusIntellect() => BaseIntellect;

    public int BaseStatusAgility() => BaseAgility;

    public int BaseStatusCriticalRatio() => BaseCriticalRatio;

    public int BaseStatusCriticalDamageRatio() => BaseCriticalDamageRatio;

    /// <summary>
    /// The additional values are passed on as stored. They are not among the values that
    /// ResetBonuses clears.
    /// </summary>
    public decimal AdditionalStatusHp() => AdditionalHp;

    public decimal AdditionalStatusMp() => AdditionalMp;

    public decimal AdditionalStatusOffense() => AdditionalOffense;

    public decimal AdditionalStatusDefenseRatio() => AdditionalDefenseRatio;

    public decimal AdditionalStatusIntellect() => AdditionalIntellect;

    public decimal AdditionalStatusAgility() => AdditionalAgility;

    public decimal AdditionalStatusCriticalRatio() => AdditionalCriticalRatio;

    public decimal AdditionalStatusCriticalDamageRatio() => AdditionalCriticalDamageRatio;

    /// <summary>
    /// Reckon already adds the row of the current equipment to the base values, so adding this to
    /// BaseStatusHp would count the equipment twice.
    /// </summary>
    public decimal EquipmentHp() => Worn(StatusType.TYPE.Hp);

    public decimal EquipmentMp() => Worn(StatusType.TYPE.Mp);

    public decimal EquipmentOffense() => Worn(StatusType.TYPE.Offense);

    public decimal EquipmentDefenseRatio() => Worn(StatusType.TYPE.DefenseRatio);

    public decimal EquipmentIntellect() => Worn(StatusType.TYPE.Intellect);

    public decimal EquipmentAgility() => Worn(StatusType.TYPE.Agility);

    public decimal EquipmentCriticalRatio() => Worn(StatusType.TYPE.CriticalRatio);

    public decimal EquipmentCriticalDamageRatio() => Worn(StatusType.TYPE.CriticalDamageRatio);

    // Passive abilities work only in battle.

    public decimal PassiveAbilityHpBonus() => 0;

    public decimal PassiveAbilityMpBonus() => 0;

    public decimal PassiveAbilityOffenseBonus() => 0;

    public decimal PassiveAbilityDefenseRatioBonus() => 0;

    public decimal PassiveAbilityIntellectBonus() => 0;

    public decimal PassiveAbilityAgilityBonus() => 0;

    public decimal PassiveAbilityCriticalRatioBonus() => 0;

    public decimal PassiveAbilityCriticalDamageRatioBonus() => 0;

    /// <summary>
    /// Rounds twice, first the ratio and then the product. With a base of 1234 and a ratio of
    /// 0.0124, the product 15.3016 becomes 15.302.
    /// </summary>
    public decimal CollectionHpBonus() => CollectionHp ??= RoundUpTo4SigFig(BaseHp * CollectionHpRatio());

    public decimal CollectionMpBonus() => CollectionMp ??= RoundUpTo4SigFig(BaseMp * CollectionMpRatio());

    public decimal CollectionOffenseBonus() => CollectionOffense ??= RoundUpTo4SigFig(BaseOffense * CollectionOffenseRatio());

    /// <summary>
    /// In spite of its name, the defense ratio is treated as a normal stat: the bonus is a share of
    /// the base, not a flat amount like the critical ones.
    /// </summary>
    public decimal CollectionDefenseRatioBonus() =>
        CollectionDefenseRatio ??= RoundUpTo4SigFig(BaseDefenseRatio * CollectionDefenseRatioRatio());

    public decimal CollectionIntellectBonus() => CollectionIntellect ??= RoundUpTo4SigFig(BaseIntellect * CollectionIntellectRatio());

    public decimal CollectionAgilityBonus() => CollectionAgility ??= RoundUpTo4SigFig(BaseAgility * CollectionAgilityRatio());

    /// <summary>
    /// The ratio is the bonus itself. It isn't multiplied by BaseCriticalRatio, so a unit with a
    /// base of 0 gets it in full.
    /// </summary>
    public decimal CollectionCriticalRatioBonus() => CollectionCriticalRatio ??= CollectionCriticalRatioRatio();

    public decimal CollectionCriticalDamageRatioBonus() => CollectionCriticalDamageRatio ??= CollectionCriticalDamageRatioRatio();

    /// <summary>
    /// Collection must be set before this is called, since the null-forgiving operator checks
    /// nothing at run time. The quotient is rounded up at the fourth decimal place: 0.01234 becomes
    /// 123.4, then 124, then 0.0124. The ratio isn't cached, only the bonus made from it.
    /// </summary>
    public decimal CollectionHpRatio() => RoundUpTo5SigFig(Collection!.Hp / _collectionBonusFraction);

    public decimal CollectionMpRatio() => RoundUpTo5SigFig(Collection!.Mp / _collectionBonusFraction);

    public decimal CollectionOffenseRatio() => RoundUpTo5SigFig(Collection!.Offense / _collectionBonusFraction);

    public decimal CollectionDefenseRatioRatio() => RoundUpTo5SigFig(Collection!.DefenseRatio / _collectionBonusFraction);

    public decimal CollectionIntellectRatio() => RoundUpTo5SigFig(Collection!.Intellect / _collectionBonusFraction);

    public decimal CollectionAgilityRatio() => RoundUpTo5SigFig(Collection!.Agility / _collectionBonusFraction);

    /// <summary>
    /// The critical stats have their own divisor, shared with the quest ratios below, because the
    /// result is used as a flat amount and not as a share of a base.
    /// </summary>
    public decimal CollectionCriticalRatioRatio() => RoundUpTo5SigFig(Collection!.CriticalRatio / _ratioFraction);

    public decimal CollectionCriticalDamageRatioRatio() => RoundUpTo5SigFig(Collection!.CriticalDamageRatio / _ratioFraction);

    /// <summary>
    /// Position decides which stat the seal passive raises: HP in front, offense in the center,
    /// intellect at the back. A unit therefore gets at most one of these three bonuses.
    /// </summary>
    public decimal SealPassiveHpBonus() => Support(UnitEnum.POSITION.Front);

    public decimal SealPassiveOffenseBonus() => Support(UnitEnum.POSITION.Center);

    public decimal SealPassiveIntellectBonus() => Support(UnitEnum.POSITION.Back);

    /// <summary>
    /// The null check comes before the cache, so the 0 for a missing quest status is never stored,
    /// and a status attached later is still computed on the next read. It also hides a value cached
    /// earlier once the status is removed.
    /// </summary>
    public decimal QuestRevisedStatusHpBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusHp ??= RoundUpTo4SigFig(BaseHp * QuestRevisedStatusHpRatio());

    public decimal QuestRevisedStatusMpBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusMp ??= RoundUpTo4SigFig(BaseMp * QuestRevisedStatusMpRatio());

    public decimal QuestRevisedStatusOffenseBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusOffense ??= RoundUpTo4SigFig(BaseOffense * QuestRevisedStatusOffenseRatio());

    public decimal QuestRevisedStatusDefenseRatioBonus() =>
        QuestRevisedStatus is null
            ? 0
            : QuestRevisedStatusDefenseRatio ??= RoundUpTo4SigFig(BaseDefenseRatio * QuestRevisedStatusDefenseRatioRatio());

    public decimal QuestRevisedStatusIntellectBonus() =>
        QuestRevisedStatus is null
            ? 0
            : QuestRevisedStatusIntellect ??= RoundUpTo4SigFig(BaseIntellect * QuestRevisedStatusIntellectRatio());

    public decimal QuestRevisedStatusAgilityBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusAgility ??= RoundUpTo4SigFig(BaseAgility * QuestRevisedStatusAgilityRatio());

    /// <summary>
    /// Flat like its collection counterpart, so only the ratio's own rounding applies.
    /// </summary>
    public decimal QuestRevisedStatusCriticalRatioBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusCriticalRatio ??= QuestRevisedStatusCriticalRatioRatio();

    public decimal QuestRevisedStatusCriticalDamageRatioBonus() =>
        QuestRevisedStatus is null ? 0 : QuestRevisedStatusCriticalDamageRatio ??= QuestRevisedStatusCriticalDamageRatioRatio();

    /// <summary>
    /// A missing quest status counts as 0 here, so the ratios can be read outside a quest, whereas
    /// the collection ratios need their source.
    /// </summary>
    public decimal QuestRevisedStatusHpRatio() => RoundUpTo5SigFig((QuestRevisedStatus?.Hp ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusMpRatio() => RoundUpTo5SigFig((QuestRevisedStatus?.Mp ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusOffenseRatio() => RoundUpTo5SigFig((QuestRevisedStatus?.Offense ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusDefenseRatioRatio() =>
        RoundUpTo5SigFig((QuestRevisedStatus?.DefenseRatio ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusIntellectRatio() =>
        RoundUpTo5SigFig((QuestRevisedStatus?.Intellect ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusAgilityRatio() => RoundUpTo5SigFig((QuestRevisedStatus?.Agility ?? 0) / _questRevisitStatusFraction);

    public decimal QuestRevisedStatusCriticalRatioRatio() => RoundUpTo5SigFig((QuestRevisedStatus?.CriticalRatio ?? 0) / _ratioFraction);

    public decimal QuestRevisedStatusCriticalDamageRatioRatio() =>
        RoundUpTo5SigFig((QuestRevisedStatus?.CriticalDamageRatio ?? 0) / _ratioFraction);

    /// <summary>
    /// The target -1 makes each piece use its own level. GetStatus takes the row by its index in
    /// the status list, so the rows must be attached and reach that level. Without equipment the
    /// sum is 0.
    /// </summary>
    decimal Worn(StatusType.TYPE type) => Equipment.Sum(equipment => equipment.GetStatus(type, -1));

    /// <summary>
    /// Needs UnitMaster, which SetMaster attaches. A unit in another position, or one without a
    /// passive status, gets 0.
    /// </summary>
    decimal Support(UnitEnum.POSITION position) => UnitMaster.PositionType == position ? PassiveStatus?.Value ?? 0 : 0;

    /// <summary>
    /// Clears the sixteen cached bonuses and nothing else; they are computed again when next read.
    /// A new cached bonus must be cleared here too, or it would outlive the values that it was made
    /// from.
    /// </summary>
    void ResetBonuses()
    {
        CollectionHp = null;
        CollectionMp = null;
        CollectionOffense = null;
        CollectionDefenseRatio = null;
        CollectionIntellect = null;
        CollectionAgility = null;
        CollectionCriticalRatio = null;
        CollectionCriticalDamageRatio = null;
        QuestRevisedStatusHp = null;
        QuestRevisedStatusMp = null;
        QuestRevisedStatusOffense = null;
        QuestRevisedStatusDefenseRatio = null;
        QuestRevisedStatusIntellect = null;
        QuestRevisedStatusAgility = null;
        QuestRevisedStatusCriticalRatio = null;
        QuestRevisedStatusCriticalDamageRatio = null;
    }
}
