namespace Tarvo.Model;

/// <summary>
/// Growing a unit: the screens show each step at once and deduct its cost from the local item counts. The result is sent later, in one
/// call.
/// </summary>
partial class UnitModel
{
    [Inject]
    readonly ItemModel _itemModel;

    /// <summary>The units as the server has them, while there are unsent steps.</summary>
    readonly Dictionary<long, UnitDTO> _beforeGrowth = [];

    /// <summary>Items spent in the meantime are returned if the server refuses the growth.</summary>
    internal bool HasUnsentGrowth => _beforeGrowth.Count > 0;

    /// <returns>The step's cost, by item code. The caller deducts it from the item counts.</returns>
    public IReadOnlyDictionary<string, int> Enhancement(UnitDTO unit, GrowthSteps steps)
    {
        var costs = CostsOf(unit, steps);
        var index = _units.FindIndex(owned => owned.Id == unit.Id);
        if (index < 0)
            return costs;
        var grown = GetGrownUnit(unit, steps);
        _beforeGrowth.TryAdd(unit.Id, _units[index]);
        _units[index] = grown;
        _serverChanged.Send();
        return costs;
    }

    IReadOnlyDictionary<string, int> CostsOf(UnitDTO unit, GrowthSteps steps) =>
        steps switch
        {
            { Level: > 0 } => unit.GetRequiredItems(unit.Level + steps.Level),
            { Attainment: > 0 } => unit.CurrentAttainmentRequiredItemMasters.Sum(),
            { Evolution: > 0 } => unit.GetEvolutionRequiredItems(unit.EvolutionCount + steps.Evolution),
            { Ability: > 0 } => unit.CurrentNormalAbilityRequiredItemMasters.Sum(),
            { SpecialAbility: > 0 } => unit.CurrentSpecialAbilityRequiredItemMasters.Sum(),
            { Equipment: > 0 } => EquipmentCosts(unit.CurrentEquipment).Sum(),
            { Bond: > 0 } => unit.GetBondLevelRequiredItems(unit.BondLevel + steps.Bond),
            _ => new Dictionary<string, int>(),
        };

    /// <summary>Returns the unit after the steps. Everything unrelated to growth stays as it is.</summary>
    public UnitDTO GetGrownUnit(UnitDTO unit, GrowthSteps steps)
    {
        var grown = unit.GrownTo(
            GetDummyUnitByCode(
                unit.UnitCode,
                unit.Id,
                unit.Level + steps.Level,
                unit.AttainmentCount + steps.Attainment,
                unit.GetCurrentNormalAbilityLevel + steps.Ability,
                unit.GetCurrentLimitBreakLevel() + steps.SpecialAbility,
                unit.EvolutionCount + steps.Evolution,
                (unit.CurrentEquipment?.Level ?? -1) + steps.Equipment,
                unit.BondLevel + steps.Bond,
                unit.PerkPassiveAbilityCodes,
                unit.PerkLevel
            )
        );
        SetMaster(grown);
        UpdateStatus(grown, null);
        return grown;
    }

    /// <summary>Creates a complete unit from master rows, but without a status.</summary>
    /// <param name="limitBreakLevel">The level of the special ability.</param>
    /// <param name="equipmentLevel">Negative for a unit without equipment.</param>
    public UnitDTO GetDummyUnitByCode(
        string code,
        long id,
        int level,
        int attainmentCount,
        int abilityLevel,
        int limitBreakLevel,
        int evolutionCount,
        int equipmentLevel,
        int bondLevel,
        IReadOnlyList<string> perkPassiveAbilityCodes,
        int perkLevel
    )
    {
        var master = _unitMasterModel.GetUnitMaster(code)!;
        var bond = _bondMasterModel.GetBondMasterByUnitCode(code);
        var equipment = _equipmentMasterModel.GetEquipmentMasterByUnitCode(code);
        var unit = UnitDTO.ForDummy(
            master,
            _unitMasterModel.GetLevelStatusMastersByUnitCode(code)!.GetValueOrDefault(level)!,
            [.. _unitMasterModel.GetAttainmentStatusMastersByUnitCode(code)!.Values],
            _unitMasterModel.GetEvolutionStatusMastersByUnitCode(code)!.GetValueOrDefault(evolutionCount)!,
            attainmentCount,
            AbilitiesAt(master.InitialSpecialAbilityCodes, limitBreakLevel),
            AbilitiesAt(master.InitialActiveAbilityCodes, abilityLevel),
            null,
            equipment,
            [.. EquipmentStatuses(equipment).OrderBy(status => status.Level)],
            bondLevel,
            [.. _bondMasterModel.GetBondStatusMastersByStatusGroupCode(bond?.BondStatusGroupCode)?.Values ?? []],
            isMax: false,
            id,
            equipmentLevel,
            GetUnitByCode(code)?.IsFavorite == true,
            perkPassiveAbilityCodes,
            perkLevel
        );
        SetMaster(unit);
        return unit;
    }

    /// <summary>
    /// Sends the state that the unit has reached. If the server refuses, unit and items return to their state before the first step. If
    /// there is no response, they stay as they are, and the call can safely be repeated.
    /// </summary>
    /// <returns>The changed items, for the caller to merge into the item counts.</returns>
    public async Task<IReadOnlyList<ItemDTO>> CallEnhancementAPI(
        UnitDTO dto,
        bool cancelAutoHideLoadingFlag,
        bool totalPowerSyncFlag,
        bool useItemBoxFlag
    )
    {
        try
        {
            var answer = await new UnitProxy(this).Reinforce(dto, cancelAutoHideLoadingFlag, totalPowerSyncFlag, useItemBoxFlag);
            var changed = Answered(answer.Units);
            _beforeGrowth.Remove(changed.Id);
            _itemModel.ForgetSpending();
            PlayerData.UpdateGem(answer.Gem);
            _perkGrantModel.UpdatePerkUnitData(answer.UserDataDTO?.PerkPartyUnits);
            Replace(changed);
            return answer.Items;
        }
        catch (Exception error) when (error is not ConnectionErrorException { IsUnanswered: true })
        {
            TakeBackGrowth();
            throw;
        }
    }

    void Replace(UnitDTO changed)
    {
        var index = _units.FindIndex(owned => owned.Id == changed.Id);
        if (index < 0)
            return;
        SetMaster(changed);
        UpdateStatus(changed, null);
        _units[index] = changed;
        _serverChanged.Send();
    }

    void TakeBackGrowth()
    {
        if (!HasUnsentGrowth)
            return;
        foreach (var (id, unit) in _beforeGrowth)
        {
            var index = _units.FindIndex(owned => owned.Id == id);
            if (index < 0)
                continue;
            // The album may have changed in the meantime.
            UpdateStatus(unit, null);
            _units[index] = unit;
        }
        _beforeGrowth.Clear();
        _itemModel.TakeBackSpending();
        _serverChanged.Send();
    }

    void ForgetGrowth()
    {
        _beforeGrowth.Clear();
        _itemModel.ForgetSpending();
    }

    IEnumerable<ItemAmountMaster> EquipmentCosts(EquipmentDTO? equipment) =>
        equipment?.NowStatusMaster is { } status
            ? _equipmentMasterModel.GetEquipmentRequiredItemMasterByEquipmentStatusCode(status.Code)?.Values ?? []
            : [];

    /// <summary>The master row of each ability at the given level. Omits abilities that don't have this level.</summary>
    List<ActiveAbilityMaster> AbilitiesAt(IEnumerable<string> codes, int level) =>
        [
            .. codes
                .Select(_activeAbilityMasterModel.GetActiveAbilityMaster)
                .OfType<ActiveAbilityMaster>()
                .Select(first =>
                    _activeAbilityMasterModel.GetActiveAbilityMastersByGroupCode(first.GroupCode)?.FirstOrDefault(row => row.Level == level)
                )
                .OfType<ActiveAbilityMaster>(),
        ];
}
