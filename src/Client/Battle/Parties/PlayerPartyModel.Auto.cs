using static Tarvo.Data.Enum.Shared.EffectInfoEnum;

namespace Tarvo.Model.Battle;

/// <summary>The game chooses special abilities itself when the player wants it so. The server can't tell the difference.</summary>
public sealed partial class PlayerPartyModel
{
    const float AllOutBattleMinPoint = 1000;
    const double PauseMsec = 500;

    static readonly POSITION_INDEX[] _autoSpecialAbilityPositions =
    [
        POSITION_INDEX.CENTER_ONE,
        POSITION_INDEX.CENTER_TWO,
        POSITION_INDEX.FRONT,
        POSITION_INDEX.BACK,
    ];

    static readonly HashSet<TARGET_TYPE> _enemyTarget =
    [
        TARGET_TYPE.EnemyParty,
        TARGET_TYPE.EnemyAll,
        TARGET_TYPE.EnemyMainParty,
        TARGET_TYPE.EnemyParallelParty,
        TARGET_TYPE.EnemySubParty,
        TARGET_TYPE.EnemyExtraParty,
        TARGET_TYPE.All,
    ];

    [Inject]
    readonly BattleConfigModel _configModel;

    /// <summary>One choice at a time: the caller asks once per frame.</summary>
    bool _selectingAutoSpecialAbility;
    bool _isWaitFaceRefreshAllOutBattle;
    int _currentAutoSpecialAbilityAllOutBattleIndex;

    bool CanUseAce => _configModel.BattleConfigDTO.CanUseAceAutoSpecialAbility;

    /// <summary>Lets the first unit that can use something do so.</summary>
    public async Task AutoSpecialAbilityPlayer()
    {
        if (_selectingAutoSpecialAbility || CoreModel.CurrentStatus != CoreModel.STATUS.LOOP)
            return;
        _selectingAutoSpecialAbility = true;
        try
        {
            foreach (var unit in _autoSpecialAbilityPositions.SelectMany(Candidates))
            {
                if (unit.BattlePlayerUnitDTO.SpecialAbilityCodes.FirstOrDefault(code => IsUsable(unit, code)) is not { } ability)
                    continue;
                if (!NowCallingSpecialAbilityCMD && !NowCallingAutoSpecialAbilityCMD)
                    await Send(unit, ability);
                return;
            }
        }
        finally
        {
            _selectingAutoSpecialAbility = false;
        }

        async Task Send(PlayerUnitModel unit, string ability)
        {
            NowCallingAutoSpecialAbilityCMD = true;
            try
            {
                await unit.UseSpecialAbility(ability, false);
            }
            finally
            {
                NowCallingAutoSpecialAbilityCMD = false;
            }
        }
    }

    /// <summary>Goes round the faces, from where it stopped; first abilities before second ones.</summary>
    public async Task AllOutBattleAutoSpecialAbilityPlayer()
    {
        if (_selectingAutoSpecialAbility || CoreModel.CurrentStatus != CoreModel.STATUS.LOOP)
            return;
        var points = _specialAbilityPointModel;
        if (points.DisplaySpecialAbilityPoint < AllOutBattleMinPoint || points.SpecialAbilityPoint < AllOutBattleMinPoint)
            return;
        _selectingAutoSpecialAbility = true;
        try
        {
            if (await TryUseAceUnitSpecialAbility() || NextFaceAbility() is not var (unit, ability) || NowCallingSpecialAbilityCMD)
                return;
            await AllOutBattleExecuteSpecialAbility(unit, ability);
            await Wait.Delay(PauseMsec, token: UntilNextBattle);
        }
        catch (OperationCanceledException)
        {
            // Another battle has begun.
        }
        finally
        {
            _selectingAutoSpecialAbility = false;
        }
    }

    public async Task<bool> TryUseAceUnitSpecialAbility()
    {
        if (!CanUseAce || NowCallingSpecialAbilityCMD || GetValidAceUnit() is not { } ace)
            return false;
        if (ace.BattlePlayerUnitDTO.SpecialAbilityCodes.FirstOrDefault(code => IsUsable(ace, code)) is not { } ability)
            return false;
        await AllOutBattleExecuteSpecialAbility(ace, ability);
        await Wait.Delay(PauseMsec, token: UntilNextBattle);
        return true;
    }

    /// <summary>Uses it and waits until the faces show who comes next.</summary>
    public async Task AllOutBattleExecuteSpecialAbility(PlayerUnitModel unit, string abilityCode)
    {
        NowCallingSpecialAbilityCMD = true;
        try
        {
            await unit.UseSpecialAbility(abilityCode, false);
            _isWaitFaceRefreshAllOutBattle = true;
            await Wait.While(() => _isWaitFaceRefreshAllOutBattle, UntilNextBattle);
        }
        finally
        {
            NowCallingSpecialAbilityCMD = false;
        }
    }

    /// <summary>Whether there is any sense in it: nobody is raised who hasn't fallen.</summary>
    public bool CanUseAutoAbility(string abilityCode, PlayerUnitModel abilityUnit)
    {
        var effects = _activeAbilityMasterModel.GetActiveAbilityEffectMasters(abilityCode);
        return effects.Any(effect => _enemyTarget.Contains((TARGET_TYPE)effect.TargetKind))
            || effects
                .Where(effect => effect.Kind == (int)ActiveAbilityEnum.KIND.Resurrection)
                .All(effect =>
                    (TARGET_TYPE)effect.TargetKind switch
                    {
                        TARGET_TYPE.AllyAllDead => _units.Exists(unit => !unit.IsAlive),
                        TARGET_TYPE.AllyPartyDead => GetPartyUnitList(abilityUnit.PartyIndex).Any(unit => !unit.IsAlive),
                        _ => true,
                    }
                );
    }

    public PlayerUnitModel? GetValidAceUnit() => GetUnit(PARTY_INDEX.ACE, POSITION_INDEX.ACE) is { IsAlive: true } ace ? ace : null;

    CancellationToken UntilNextBattle => _cancellationTokenSource?.Token ?? default;

    IEnumerable<PlayerUnitModel> Candidates(POSITION_INDEX position)
    {
        if (CanUseAce && GetValidAceUnit() is { } ace && ace.PositionIndex == (int)position)
            yield return ace;
        if (GetUnit(PARTY_INDEX.MAIN, position) is { IsAlive: true } unit)
            yield return unit;
    }

    (PlayerUnitModel Unit, string Ability)? NextFaceAbility()
    {
        var faces = _currentFaceUnits;
        var most = faces.Max(unit => unit?.BattlePlayerUnitDTO.SpecialAbilityCodes.Count) ?? 0;
        for (var place = 0; place < most; place++)
        for (var i = 0; i < faces.Count; i++)
        {
            var unit = faces[_currentAutoSpecialAbilityAllOutBattleIndex % faces.Count];
            _currentAutoSpecialAbilityAllOutBattleIndex = (_currentAutoSpecialAbilityAllOutBattleIndex + 1) % faces.Count;
            if (unit?.BattlePlayerUnitDTO.SpecialAbilityCodes.ElementAtOrDefault(place) is { } ability && IsUsable(unit, ability))
                return (unit, ability);
        }
        return null;
    }

    bool IsUsable(PlayerUnitModel unit, string ability) =>
        unit.GetSpecialAbilityStatus(ability) == SpecialAbilityEnum.STATUS.Available && CanUseAutoAbility(ability, unit);
}
