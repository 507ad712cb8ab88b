/*
 * Looks up a unit's rows in the master tables by its unit code and hands them to the unit in a
 * single call. Loading, merging, growth and server replies run SetMaster before UpdateStatus, and
 * UpdateStatus skips a unit whose UnitMaster is null. Tables that have no rows for a unit are
 * mostly replaced by empty collections here, so that readers can look up a level or count without
 * a null check.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Attaches the master rows that the screens read from a unit.</summary>
partial class UnitModel
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly BondMasterModel _bondMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly EquipmentMasterModel _equipmentMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    /// <summary>Doesn't change the status. A unit without a master row is ignored.</summary>
    public void SetMaster(UnitDTO unit)
    {
        var code = unit.UnitCode;
        if (_unitMasterModel.GetUnitMaster(code) is not { } master)
            return;

        // The order comes from the master row, with active abilities before special ones, and is
        // expressed as group codes.
        unit.SortAbility(AbilityOrder(master));
        var attainments = _unitMasterModel.GetAttainmentStatusMastersByUnitCode(code) ?? Empty<UnitAttainmentStatusMaster>();
        var levels = _unitMasterModel.GetLevelStatusMastersByUnitCode(code) ?? Empty<UnitLevelStatusMaster>();
        // A unit may have no bond row. The group codes below are then null, the bond tables fall
        // back to empty ones, and the null bond itself is passed on.
        var bond = _bondMasterModel.GetBondMasterByUnitCode(code);
        var bondLevels = _bondMasterModel.GetBondLevelMastersByLevelGroupCode(bond?.BondLevelGroupCode) ?? Empty<BondLevelMaster>();
        // Equipment carries its own master rows, so they are attached separately. A unit without
        // equipment skips this.
        if (unit.CurrentEquipment is { } equipment)
            SetMaster(equipment, code);
        // Costs of bond levels are keyed by level number, and ToDictionary throws if two rows of a
        // group share a level.
        unit.SetMaster(
            master,
            attainments,
            AttainmentRewards(attainments.Values),
            _unitMasterModel.GetAttainmentRequiredItemMasters(attainments.Values),
            _unitMasterModel.GetUnitEvolutionRewardItemMastersByUnitCode(code),
            FreeWhereUnlisted(_unitMasterModel.GetUnitEvolutionRequiredItemMastersByUnitCode(code)),
            _unitMasterModel.GetEvolutionStatusMastersByUnitCode(code) ?? Empty<UnitEvolutionStatusMaster>(),
            levels,
            _unitMasterModel.GetLevelRequiredItemMasters(levels.Values),
            _passiveAbilityMasterModel.GetMastersByCodes(unit.PassiveAbilityCodes)!,
            _unitMasterModel.GetUnitNormalAbilityMastersByUnitCode(code) ?? [],
            FreeWhereUnlisted(_unitMasterModel.GetUnitNormalAbilityRequiredItemMastersDicByUnitCode(code)),
            _unitMasterModel.GetUnitSpecialAbilityMastersByUnitCode(code) ?? [],
            FreeWhereUnlisted(_unitMasterModel.GetUnitSpecialAbilityRequiredItemMastersDicByUnitCode(code)),
            bond!,
            bondLevels,
            bondLevels.Values.ToDictionary(
                row => row.Level,
                row => _bondMasterModel.GetBondLevelRequiredMastersByLevelCode(row.Code) ?? []
            ),
            _bondMasterModel.GetBondStatusMastersByStatusGroupCode(bond?.BondStatusGroupCode) ?? Empty<BondStatusMaster>(),
            _bondMasterModel.GetBondDialogMastersByBondCode(bond?.Code) ?? Empty<BondDialogMaster>(),
            [.. (_passiveAbilityMasterModel.GetMastersByCodesWithList(unit.PerkPassiveAbilityCodes) ?? []).OfType<PassiveAbilityMaster>()],
            _perkGrantMasterModel.PerkRarityMasterDic
        );
    }

    void SetMaster(EquipmentDTO equipment, string unitCode)
    {
        // Equipment keeps its present rows if the unit code has no equipment master.
        if (_equipmentMasterModel.GetEquipmentMasterByUnitCode(unitCode) is { } master)
            equipment.SetMaster(master, EquipmentStatuses(master));
    }

    /// <summary>
    /// Rows come in the table's order, so GetDummyUnitByCode sorts them by level itself. A null
    /// master gives an empty list.
    /// </summary>
    IReadOnlyList<EquipmentStatusMaster> EquipmentStatuses(EquipmentMaster? master) =>
        master is null ? [] : [.. _equipmentMasterModel.GetEquipmentStatusMastersByEquipmentCode(master.Code)?.Values ?? []];

    /// <summary>The unit's abilities, in the order in which its master row lists them.</summary>
    List<string> AbilityOrder(UnitMaster master) =>
        [
            .. master
                .InitialActiveAbilityCodes.Concat(master.InitialSpecialAbilityCodes)
                .Select(_activeAbilityMasterModel.GetActiveAbilityMaster)
                .OfType<ActiveAbilityMaster>()
                .Select(ability => ability.GroupCode),
        ];

    /// <summary>
    /// Rewards are keyed by status code, while the statuses are keyed by attainment count. At count
    /// 2, a reader takes status 3 first and then looks up the rewards by that row's code.
    /// </summary>
    Dictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>> AttainmentRewards(IEnumerable<UnitAttainmentStatusMaster> statuses)
    {
        var rewards = new Dictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>>();
        // A status without reward rows gets no key, so readers need TryGetValue.
        foreach (var status in statuses)
            if (_unitMasterModel.GetUnitAttainmentRewardItemMastersByUnitAttainmentStatusCode(status.Code) is { } rows)
                rewards[status.Code] = rows;
        return rewards;
    }

    /// <summary>
    /// Creates a new dictionary on each call, so no two units share one. With no keys, a check for
    /// the next step finds none.
    /// </summary>
    static Dictionary<int, T> Empty<T>() => [];

    /// <summary>A step without cost rows is free.</summary>
    static Dictionary<string, IReadOnlyList<T>> FreeWhereUnlisted<T>(IReadOnlyDictionary<string, IReadOnlyList<T>?> costs) =>
        costs.ToDictionary(step => step.Key, step => step.Value ?? []);
}
