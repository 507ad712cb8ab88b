/*
 * Holds a unit's server data and derives ability codes, levels and bond flags from it on each
 * read. The visibility of a property's setter decides its fate in Update: public setters are
 * overwritten with the other unit's values, while private or missing ones keep this unit's own
 * state. The attainment and bond members look things up in master dictionaries, which must be
 * attached before they are read. The order of the ability lists matters too, because the current
 * levels come from their first entries.
 */
namespace Tarvo.Data.DTO;

/// <summary>
/// A unit (character) that the player owns, or one that is only displayed (<see cref="ForDummy"/>). The units model attaches its master
/// tables and then updates its status.
/// </summary>
public sealed partial class UnitDTO : Record, IBaseStatusCalculator
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string UnitCode { get; set; } = "";
    public bool IsFavorite { get; set; }
    public int BaseHp { get; set; }
    public int BaseMp { get; set; }
    public int BaseOffense { get; set; }
    public int BaseDefenseRatio { get; set; }
    public int BaseIntellect { get; set; }
    public int BaseAgility { get; set; }
    public int BaseCriticalRatio { get; set; }
    public int BaseCriticalDamageRatio { get; set; }
    public int Level { get; set; }
    public int EvolutionCount { get; set; }
    public int AttainmentCount { get; set; }
    public List<ActiveAbilityDTO> NormalActiveAbilities { get; set; } = [];
    public List<ActiveAbilityDTO> SpecialActiveAbilities { get; set; } = [];
    public List<PassiveAbilityDTO> NormalPassiveAbilities { get; set; } = [];
    public List<PassiveAbilityDTO> LeaderPassiveAbilities { get; set; } = [];
    public IReadOnlyList<string> PerkPassiveAbilityCodes { get; set; } = [];
    public List<EquipmentDTO> Equipment { get; set; } = [];
    public int BondLevel { get; set; }
    public int PerkLevel { get; set; } = 1;
    public int PerkPoint { get; set; }

    public IReadOnlyList<string> EpisodeMasters { get; } = ["episode 1", "episode 2", "episode 3"];

    /// <summary>The look chosen for the player's profile icon.</summary>
    public UnitEnum.VARIATION Variation { get; private set; }

    /// <summary>
    /// Builds a new list on each read, so keep the result in a variable when looping over it.
    /// </summary>
    public IReadOnlyList<string> ActiveAbilityCodes => [.. NormalActiveAbilities.Select(ability => ability.ActiveAbilityCode)];
    public IReadOnlyList<string> SpecialAbilityCodes => [.. SpecialActiveAbilities.Select(ability => ability.ActiveAbilityCode)];
    public IReadOnlyList<string> PassiveAbilityCodes => [.. NormalPassiveAbilities.Select(ability => ability.PassiveAbilityCode)];

    public IReadOnlyList<string> AttainmentPassiveAbilityCodes =>
        PassivesAmong(AttainmentStatusMasterDic.Values.SelectMany(master => master.PassiveAbilityCodes));

    /// <summary>
    /// Only bond rewards of the Passive kind are searched, and the result holds just those codes
    /// that the unit has among its normal passives.
    /// </summary>
    public IReadOnlyList<string> BondPassiveAbilityCodes =>
        PassivesAmong(
            BondStatusMasterDic.Values.Where(master => master.Kind == StatusType.BOND_STATUS.Passive).Select(master => master.kindCode)
        );

    public string LeaderAbilityCode => LeaderPassiveAbilities.FirstOrDefault()?.PassiveAbilityCode ?? "";
    public EquipmentDTO? CurrentEquipment => Equipment.FirstOrDefault();
    /// <summary>
    /// Relies on the table's last value being the highest level, and throws if the table is empty.
    /// </summary>
    public bool IsBondMax => BondLevel == BondLevelMasterDic.Values.Last().Level;
    public bool IsFrameChangeBondLevel => BondLevel >= DefineValue.BOND_LEVEL_FOR_CHANGE_UNIT_ICON_FRAME;
    /// <summary>
    /// Throws for a unit without normal abilities, unlike the limit break level, which falls back
    /// to 0. SortAbility can change which ability is first, and with it this level and the unit's
    /// power.
    /// </summary>
    public int GetCurrentNormalAbilityLevel => NormalActiveAbilities[0].Level;

    /// <summary>0 for a unit without a special ability.</summary>
    public int GetCurrentLimitBreakLevel() => SpecialActiveAbilities.FirstOrDefault()?.Level ?? 0;

    /// <summary>Copies everything that the other unit has from the server. The master tables and the status stay.</summary>
    public void Update(UnitDTO unitDTO)
    {
        // A new property with a public setter joins the copy by itself. Default values are copied
        // as well, so the other unit must be complete. Lists are copied by reference: afterwards
        // both units share them, and sorting one unit's abilities reorders the other's. The cached
        // stats need UpdateStatus afterwards.
        foreach (var value in typeof(UnitDTO).GetProperties().Where(value => value.SetMethod is { IsPublic: true }))
            value.SetValue(this, value.GetValue(unitDTO));
    }

    public void UpdatePerk(int perkLevel, int perkPoint)
    {
        PerkLevel = perkLevel;
        PerkPoint = perkPoint;
    }

    public void UpdateFavorite(bool isFavorite) => IsFavorite = isFavorite;

    /// <summary>
    /// The private setter of Variation keeps this choice out of Update, so new server data doesn't
    /// reset it.
    /// </summary>
    public void UpdateVariation(UnitEnum.VARIATION variation) => Variation = variation;

    /// <summary>Sorts the abilities in the order of these group codes. Unknown groups come first.</summary>
    public void SortAbility(IReadOnlyList<string> activeAbilityCodes)
    {
        // A repeated code keeps its first position, since ToDictionary would throw on a duplicate
        // key: A, B, A gives A = 0 and B = 1.
        var positions = activeAbilityCodes.Index().DistinctBy(entry => entry.Item).ToDictionary(entry => entry.Item, entry => entry.Index);
        NormalActiveAbilities.Sort(ByPosition);
        SpecialActiveAbilities.Sort(ByPosition);

        int ByPosition(ActiveAbilityDTO one, ActiveAbilityDTO other) => Position(one).CompareTo(Position(other));
        // Known positions start at 0, so -1 puts unknown groups in front. Abilities with equal
        // positions may end up in either order, because List.Sort isn't stable.
        int Position(ActiveAbilityDTO ability) => positions.GetValueOrDefault(ability.ActiveAbilityGroupCode, -1);
    }

    IReadOnlyList<string> PassivesAmong(IEnumerable<string> codes)
    {
        // The result follows the order of the unit's own passives, not that of the master table.
        var wanted = codes.ToHashSet();
        return [.. PassiveAbilityCodes.Where(wanted.Contains)];
    }
}
