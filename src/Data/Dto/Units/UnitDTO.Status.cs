/*
 * Derives a unit's stats in layers and caches them: the additional stats first, then the totals,
 * then the power. UpdateStatus runs the whole chain: it clears the old results, picks the album
 * bonus for the unit's position, stores the quest's status and has StatusCalculator work out each
 * number from the unit itself. Reading an additional or total stat while its cache is null fills
 * that cache on demand. Changing a base value or a level leaves filled caches as they are, so
 * UpdateStatus has to run after such a change.
 */
namespace Tarvo.Data.DTO;

/// <summary>
/// The unit's status: base stats from the server, additional stats from the album, the seals and the quest, and totals. Only
/// <see cref="UpdateStatus"/> recomputes them, whatever else changes in the unit.
/// </summary>
public sealed partial class UnitDTO
{
    readonly decimal _collectionBonusFraction = 10000;
    readonly decimal _questRevisitStatusFraction = 10000;
    readonly decimal _ratioFraction = 10;
    /// <summary>
    /// Written only by UpdateTotalPower. ResetParameter leaves it alone, so GetPower returns the
    /// previous number until the totals or the power are computed again, and 0 before the first
    /// time.
    /// </summary>
    int _totalPower;

    public UnitStatusDTO? TotalUnitStatus { get; private set; }

    public UnitStatusDTO? AdditionalUnitStatus { get; private set; }

    public CollectionBookDTO? Collection { get; private set; }

    public QuestRevisedStatusDTO? QuestRevisedStatus { get; private set; }

    /// <summary>The album's bonus for units of this position.</summary>
    public PassiveStatusDTO? PassiveStatus { get; private set; }

    public decimal AdditionalHp => Additional.HP;
    public decimal AdditionalMp => Additional.MP;
    public decimal AdditionalOffense => Additional.Offense;
    public decimal AdditionalDefenseRatio => Additional.DefenseRatio;
    public decimal AdditionalIntellect => Additional.Intellect;
    public decimal AdditionalAgility => Additional.Agility;
    public decimal AdditionalCriticalRatio => Additional.CriticalRatio;
    public decimal AdditionalCriticalDamageRatio => Additional.CriticalDamageRatio;

    public decimal TotalHp => Total.HP;
    public decimal TotalMp => Total.MP;
    public decimal TotalOffense => Total.Offense;
    public decimal TotalDefenseRatio => Total.DefenseRatio;
    public decimal TotalIntellect => Total.Intellect;
    public decimal TotalAgility => Total.Agility;
    public decimal TotalCriticalRatio => Total.CriticalRatio;
    public decimal TotalCriticalDamageRatio => Total.CriticalDamageRatio;

    UnitStatusDTO Additional
    {
        get
        {
            // The on-demand path passes false, even if QuestRevisedStatus is set; only an explicit
            // UpdateAdditionalStatus(true) asks for the quest's part. StatusCalculator must not
            // read the Additional properties while it computes them, because the cache is still
            // null then and the getter would call itself without end.
            if (AdditionalUnitStatus is null)
                UpdateAdditionalStatus(false);
            return AdditionalUnitStatus!;
        }
    }

    UnitStatusDTO Total
    {
        get
        {
            if (TotalUnitStatus is null)
                UpdateTotalStatus();
            return TotalUnitStatus!;
        }
    }

    public void UpdateStatus(CollectionBookDTO collection, QuestRevisedStatusDTO? questRevisedStatus)
    {
        // Clearing comes first because UpdateCollectionBook doesn't touch PassiveStatus for a
        // position without a bonus, and because a filled cache would be returned as it is.
        ResetParameter();
        UpdateCollectionBook(collection);
        QuestRevisedStatus = questRevisedStatus;
        // The totals come after this step, so that a calculator reading the Additional properties
        // gets the new values with the quest's part, not the on-demand ones.
        UpdateAdditionalStatus(questRevisedStatus is not null);
        UpdateTotalStatus();
    }

    public void ResetParameter()
    {
        Collection = null;
        QuestRevisedStatus = null;
        ResetBonuses();
        PassiveStatus = null;
        AdditionalUnitStatus = null;
        TotalUnitStatus = null;
    }

    public void UpdateCollectionBook(CollectionBookDTO collection)
    {
        Collection = collection;
        // A Front unit, for example, takes the first album entry whose KindEnum is Hp. The
        // nullable type lets other positions yield null, which skips the search.
        SealStatus.SupportBonus? kind = UnitMaster.PositionType switch
        {
            UnitEnum.POSITION.Front => SealStatus.SupportBonus.Hp,
            UnitEnum.POSITION.Center => SealStatus.SupportBonus.Offense,
            UnitEnum.POSITION.Back => SealStatus.SupportBonus.Intellect,
            _ => null,
        };
        if (kind is not null)
            PassiveStatus = collection.PassiveStatuses.FirstOrDefault(status => status.KindEnum == kind);
    }

    /// <summary>
    /// Stores the value only. The stats follow after UpdateAdditionalStatus(true) and then
    /// UpdateTotalStatus.
    /// </summary>
    public void UpdateQuestRevisedStatus(QuestRevisedStatusDTO? questRevisedStatus) => QuestRevisedStatus = questRevisedStatus;

    /// <summary>
    /// Replaces the additional stats but keeps totals that are already cached, so call
    /// UpdateTotalStatus afterwards.
    /// </summary>
    public void UpdateAdditionalStatus(bool reflectQuestRevisedStatus) =>
        AdditionalUnitStatus = new(
            UnitCode,
            StatusCalculator.AdditionalHp(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalMp(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalOffense(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalDefenseRatio(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalIntellect(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalAgility(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalCriticalRatio(this, reflectQuestRevisedStatus),
            StatusCalculator.AdditionalCriticalDamageRatio(this, reflectQuestRevisedStatus)
        );

    public void UpdateTotalStatus()
    {
        TotalUnitStatus = new(
            UnitCode,
            StatusCalculator.TotalHp(this),
            StatusCalculator.TotalMp(this),
            StatusCalculator.TotalOffense(this),
            StatusCalculator.TotalDefenseRatio(this),
            StatusCalculator.TotalIntellect(this),
            StatusCalculator.TotalAgility(this),
            StatusCalculator.TotalCriticalRatio(this),
            StatusCalculator.TotalCriticalDamageRatio(this)
        );
        // Has to follow the assignment above, since the power calculation receives this unit,
        // whose Total properties return the cached object.
        UpdateTotalPower();
    }

    /// <summary>
    /// Normal ability level 5, limit break level 2 and bond level -1 give 500 + 400 + 0, plus the
    /// perks' power and the calculator's part. Missing perk masters count as 0. The unit needs at
    /// least one normal ability, or reading its level throws.
    /// </summary>
    public void UpdateTotalPower() =>
        _totalPower =
            GetCurrentNormalAbilityLevel * 100
            + GetCurrentLimitBreakLevel() * 200
            + Math.Max(BondLevel, 0) * DefineValue.BOND_LEVEL_UP_TOTAL_POWER
            + (PerkPassiveAbilityMasters?.Sum(perk => PerkRarityMasterDic[perk.Rarity].Power) ?? 0)
            + StatusCalculator.TotalPower(this);

    public int GetPower() => _totalPower;

    /// <summary>
    /// A type outside the eight stats yields 0 instead of an exception.
    /// </summary>
    public decimal GetBaseStatus(StatusType.TYPE type) =>
        type switch
        {
            StatusType.TYPE.Hp => BaseHp,
            StatusType.TYPE.Mp => BaseMp,
            StatusType.TYPE.Offense => BaseOffense,
            StatusType.TYPE.DefenseRatio => BaseDefenseRatio,
            StatusType.TYPE.Intellect => BaseIntellect,
            StatusType.TYPE.Agility => BaseAgility,
            StatusType.TYPE.CriticalRatio => BaseCriticalRatio,
            StatusType.TYPE.CriticalDamageRatio => BaseCriticalDamageRatio,
            _ => 0,
        };

    public int GetDisplayBaseStatus(StatusType.TYPE type) => (int)GetBaseStatus(type);

    public decimal GetTotalStatus(StatusType.TYPE type) => Total.GetStatus(type);

    /// <summary>
    /// The cast drops the fraction without rounding, so 1234.9 is shown as 1234.
    /// </summary>
    public int GetDisplayTotalStatus(StatusType.TYPE type) => (int)GetTotalStatus(type);

    public decimal TotalStatusHp() => TotalHp;

    public decimal TotalStatusMp() => TotalMp;

    public decimal TotalStatusOffense() => TotalOffense;

    public decimal TotalStatusDefenseRatio() => TotalDefenseRatio;

    public decimal TotalStatusIntellect() => TotalIntellect;

    public decimal TotalStatusAgility() => TotalAgility;

    public decimal TotalStatusCriticalRatio() => TotalCriticalRatio;

    public decimal TotalStatusCriticalDamageRatio() => TotalCriticalDamageRatio;
}
