/*
 * Picks a special ability without the player and uses it through the unit. There are two ways in,
 * which share one flag so that their choices don't overlap, and both act only in the LOOP status.
 * AutoSpecialAbilityPlayer walks fixed positions of the main party;
 * AllOutBattleAutoSpecialAbilityPlayer tries the ace, then goes round the current faces, and keeps
 * the flag until the face has changed and a pause has passed. Both test an ability with IsUsable,
 * which asks for the unit's status first and then looks at the effects.
 */
using static Tarvo.Data.Enum.Shared.EffectInfoEnum;

namespace Tarvo.Model.Battle;

/// <summary>Chooses special abilities automatically if the player wants that. The server treats them like the player's own.</summary>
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

    /// <summary>
    /// One effect with such a target is enough for CanUseAutoAbility to accept an ability.
    /// </summary>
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

    /// <summary>Prevents overlapping choices, since the caller asks in every frame.</summary>
    bool _selectingAutoSpecialAbility;
    /// <summary>
    /// Set once an ability has been used; cleared by the screen, by an update that changes no face,
    /// or by Initialize.
    /// </summary>
    bool _isWaitFaceRefreshAllOutBattle;
    /// <summary>
    /// The face to try next. It is kept between calls, so that the faces take turns.
    /// </summary>
    int _currentAutoSpecialAbilityAllOutBattleIndex;

    bool CanUseAce => _configModel.BattleConfigDTO.CanUseAceAutoSpecialAbility;

    /// <summary>Uses a special ability of the first unit that can.</summary>
    public async Task AutoSpecialAbilityPlayer()
    {
        if (_selectingAutoSpecialAbility || CoreModel.CurrentStatus != CoreModel.STATUS.LOOP)
            return;
        // No await lies between the test and this line, so calls from the same thread can't both
        // get past it.
        _selectingAutoSpecialAbility = true;
        try
        {
            foreach (var unit in _autoSpecialAbilityPositions.SelectMany(Candidates))
            {
                if (unit.BattlePlayerUnitDTO.SpecialAbilityCodes.FirstOrDefault(code => IsUsable(unit, code)) is not { } ability)
                    continue;
                // While another command is being sent, the usable ability is dropped and the
                // search ends. A later call starts again from the first position.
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

    /// <summary>Goes through the faces in turn, from where it stopped. First abilities come before second ones.</summary>
    public async Task AllOutBattleAutoSpecialAbilityPlayer()
    {
        if (_selectingAutoSpecialAbility || CoreModel.CurrentStatus != CoreModel.STATUS.LOOP)
            return;
        var points = _specialAbilityPointModel;
        // Both values must reach the minimum: with 1000 displayed and 999 held, nothing is chosen.
        if (points.DisplaySpecialAbilityPoint < AllOutBattleMinPoint || points.SpecialAbilityPoint < AllOutBattleMinPoint)
            return;
        _selectingAutoSpecialAbility = true;
        try
        {
            // The ace goes first, and its use ends this turn. It also reports false while a
            // command is being sent, hence the last test.
            if (await TryUseAceUnitSpecialAbility() || NextFaceAbility() is not var (unit, ability) || NowCallingSpecialAbilityCMD)
                return;
            await AllOutBattleExecuteSpecialAbility(unit, ability);
            // The flag is still held during the pause, so the next choice comes at least 500 ms
            // after the face has changed.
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

    /// <summary>
    /// True only after the ability was used, the wait for the face is over and the pause has
    /// passed. A cancelled wait throws to the caller.
    /// </summary>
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

    /// <summary>Uses a special ability, and waits until its face has changed to the next unit.</summary>
    public async Task AllOutBattleExecuteSpecialAbility(PlayerUnitModel unit, string abilityCode)
    {
        NowCallingSpecialAbilityCMD = true;
        try
        {
            await unit.UseSpecialAbility(abilityCode, false);
            _isWaitFaceRefreshAllOutBattle = true;
            // Without this wait, the next choice could still see the unit that has just acted in
            // its old face.
            await Wait.While(() => _isWaitFaceRefreshAllOutBattle, UntilNextBattle);
        }
        finally
        {
            NowCallingSpecialAbilityCMD = false;
        }
    }

    /// <summary>Whether the ability is worth using: a revival needs a dead unit.</summary>
    public bool CanUseAutoAbility(string abilityCode, PlayerUnitModel abilityUnit)
    {
        var effects = _activeAbilityMasterModel.GetActiveAbilityEffectMasters(abilityCode);
        // An ability without such a target must pass every revival effect it has. One with no
        // revival effect passes too, because All is true for an empty sequence; one that revives
        // AllyAllDead needs a dead unit in any party.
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

    /// <summary>
    /// Before the first Initialize there is no source, and the default token is never cancelled.
    /// </summary>
    CancellationToken UntilNextBattle => _cancellationTokenSource?.Token ?? default;

    IEnumerable<PlayerUnitModel> Candidates(POSITION_INDEX position)
    {
        // The ace comes before the main unit whose position number it shares.
        if (CanUseAce && GetValidAceUnit() is { } ace && ace.PositionIndex == (int)position)
            yield return ace;
        if (GetUnit(PARTY_INDEX.MAIN, position) is { IsAlive: true } unit)
            yield return unit;
    }

    (PlayerUnitModel Unit, string Ability)? NextFaceAbility()
    {
        var faces = _currentFaceUnits;
        // The largest number of abilities on one face. Empty faces count as null, and with no
        // faces at all the result is 0, so the loops don't run.
        var most = faces.Max(unit => unit?.BattlePlayerUnitDTO.SpecialAbilityCodes.Count) ?? 0;
        for (var place = 0; place < most; place++)
        for (var i = 0; i < faces.Count; i++)
        {
            // With 4 faces and a stored index of 3, the order is 3, 0, 1, 2 for the first
            // abilities, then the same for the second ones. A search that finds nothing ends where
            // it began.
            var unit = faces[_currentAutoSpecialAbilityAllOutBattleIndex % faces.Count];
            // Moves on before the test, so that the next call starts behind the face returned
            // here.
            _currentAutoSpecialAbilityAllOutBattleIndex = (_currentAutoSpecialAbilityAllOutBattleIndex + 1) % faces.Count;
            if (unit?.BattlePlayerUnitDTO.SpecialAbilityCodes.ElementAtOrDefault(place) is { } ability && IsUsable(unit, ability))
                return (unit, ability);
        }
        return null;
    }

    bool IsUsable(PlayerUnitModel unit, string ability) =>
        unit.GetSpecialAbilityStatus(ability) == SpecialAbilityEnum.STATUS.Available && CanUseAutoAbility(ability, unit);
}
