/*
 * Carries a parsed server message into the battle's models. Apply runs the actions in their order
 * through Handle, which picks a method by the type of the data or, where the data isn't needed, by
 * the name of the kind. Most of these methods pass their unit reports to UpdateUnitData, which
 * finds the unit, updates it and returns it for further steps. Others set the core model's status
 * or effect status. After the actions, Apply updates the clock and the points from the first
 * player's entry.
 */
using Tarvo.Data.Battle.EventInfo;
using static Tarvo.Data.Battle.EventInfo.BuffInfo;

namespace Tarvo.Model.Battle;

/// <summary>Applies the server's messages to the battle's models. The screen then plays the changes.</summary>
/// <param name="isTutorial">Whether the messages are recorded, so that there is nothing to reconnect to.</param>
public sealed class BattleEventHandler(Models models, bool isTutorial)
{
    readonly CoreModel _core = models.CoreModel;
    readonly SceneModel _scene = models.SceneModel;

    /// <summary>
    /// The actions take effect even if the message is older than the clock or has no player entry;
    /// only what follows them is skipped. A message with the same time as the clock still counts.
    /// </summary>
    public void Apply(BattleHandlerMessage message)
    {
        foreach (var action in message.Actions)
            Handle(action);
        // An older message changes neither the clock nor the points.
        if (_scene.ReceivedElapsedTime > message.Time || message.PlayerInfos.Count == 0)
            return;
        var player = message.PlayerInfos[0];
        _scene.UpdateRemainingTimer(message.Time, true);
        models.SpecialAbilityPointModel.UpdateSpecialAbilityPoint(player.SpecialPoint, true);
        if (!_core.IsAllOutBattle)
            return;
        models.PlayerPartyModel.UpdateSpecialActiveAbilityUnitIndexes(
            player.SpecialActiveAbilityUnitIndexes,
            player.SpecialActiveAbilityWaitUnitIndexes
        );
        models.PlayerPartyModel.UpdateSpecialRepickCount(player.SpecialRepickCount);
    }

    void Handle(HandlerAction action)
    {
        // The list patterns match exactly one entry of the given type, which HandlerAction has
        // already chosen from the kind, so the name is ignored there.
        switch (action.InfoType, action.Infos)
        {
            case (_, [SyncAllInfo sync]):
                SyncAll(sync);
                break;
            case (_, [ActionInfo ability]):
                Ability(ability);
                break;
            case (_, [ReflectionInfo reflection]):
                Reflection(reflection);
                break;
            case (_, [BuffInfo buff]):
                BuffNotify(buff);
                break;
            case (_, [HotDotInfo hotDot]):
                HotDot(hotDot);
                break;
            case (_, [HpConsumptionInfo consumption]):
                HpConsumption(consumption);
                break;
            case (_, [StanceInfo stance]):
                PrepareStance(stance);
                break;
            case ("gush_enemy", _):
                GushEnemy();
                break;
            case ("battle_result", _):
                BattleResult();
                break;
            // An accepted special ability is reported as an ability; a refused one changes nothing.
            case ("ping" or "special_use_result", _):
                break;
            default:
                // An unknown kind is only logged, so that the remaining actions of the message
                // still apply.
                Log.Error($"The method {SnakeToUpperCamel(action.InfoType)} does not exist in the client.");
                break;
        }
    }

    /// <summary>
    /// Turns "gush_enemy" into "GushEnemy". Empty parts are dropped because part[0] would fail on
    /// them, so a doubled underscore does no harm.
    /// </summary>
    public static string SnakeToUpperCamel(string infoType) =>
        string.Concat(
            infoType.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(part => char.ToUpperInvariant(part[0]) + part[1..])
        );

    /// <summary>
    /// The units are updated before UpdateSynchronized, which comes last because its observers,
    /// such as the HP gauge, redraw from the models and must find the reported values there.
    /// </summary>
    void SyncAll(SyncAllInfo sync)
    {
        models.PlayerPartyModel.SetPassiveAbilityMasters(sync.LinkPassiveAbilities);
        foreach (var unit in sync.Units)
        {
            if (!isTutorial && unit.UnitType == (int)BaseUnitModel.UNIT_TYPE.PLAYER)
                models.PlayerPartyModel.CatchUpTransformations(unit);
            UpdateUnitData(unit);
        }
        _scene.UpdateIsUseQuestBuff(sync.IsUseQuestBuff);
        if (!isTutorial && _scene.IsReconnectSync)
        {
            _scene.UpdateTotalDamage(sync.TotalDamage);
            CatchUpStance(sync.IsInStance);
            // The first argument tells whether the server is ahead: true for its wave 3 while the
            // scene is at 2, false for equal waves.
            models.ReconnectModel.SetReconnectData(
                sync.Wave > _scene.CurrentWave,
                sync.Wave,
                sync.IsPaused,
                sync.BattlePauseType,
                sync.BattleState
            );
            if (models.ReconnectModel.IsReconnect)
                _core.SetCurrentStatus(CoreModel.STATUS.RECONNECT);
        }
        _scene.UpdateSynchronized(true);
    }

    /// <summary>Corrects the warning of a boss's attack. Its start or end may have been lost with the connection.</summary>
    void CatchUpStance(bool? isInStance)
    {
        // Null leaves the effect alone. False ends only a warning that is showing, so that another
        // effect isn't cut off.
        if (isInStance == true)
            _core.SetCurrentEffectStatus(CoreModel.EFFECT_STATUS.BOSS_ATTACK_STAY);
        else if (isInStance == false && _core.CurrentEffectStatus == CoreModel.EFFECT_STATUS.BOSS_ATTACK_STAY)
            _core.SetCurrentEffectStatus(CoreModel.EFFECT_STATUS.END_EFFECT);
    }

    void Ability(ActionInfo action)
    {
        if (action.Stance)
            _core.SetCurrentEffectStatus(CoreModel.EFFECT_STATUS.END_EFFECT);
        // The ability is registered before any unit is updated with its code, because the HP gauge
        // looks it up by that code to time the change of buffs, and after a few frames without
        // finding it treats it as having hit.
        models.AbilityAnimationModel.AddActionInfo(action);
        if (action.Actor is { UnitType: (int)BaseUnitModel.UNIT_TYPE.PLAYER } actor)
            models.PlayerPartyModel.GetUnit(actor.BattleIndex)?.TransformAbilities(action.TransformAbilities);
        UpdateUnitData(action.Actor, updateActionCode: action.AbilityCode, countUntilTransform: action.CountUntilTransform);
        // Only the player's side can interrupt what an enemy is preparing.
        var stops = action.Stance && action.Actor?.UnitType != (int)BaseUnitModel.UNIT_TYPE.ENEMY;
        // UpdateUnitData must stay the left operand: every target has to be updated, even if
        // nothing is interrupted. An action without an actor also counts as an interruption if its
        // Stance is set.
        foreach (var target in action.Targets)
            if (UpdateUnitData(target, updateActionCode: action.AbilityCode) is EnemyUnitModel enemy && stops)
                enemy.SetStanceVoice(null);
    }

    void Reflection(ReflectionInfo reflection)
    {
        // This isn't awaited, so the target's data changes at once and doesn't wait for the
        // animation.
        models.AbilityAnimationModel.AddReflectionInfo(reflection).Forget();
        UpdateUnitData(reflection.Target);
    }

    /// <summary>
    /// The unit takes the report first and then the event. If it isn't on the field, both are
    /// dropped.
    /// </summary>
    void HotDot(HotDotInfo hotDot) => UpdateUnitData(hotDot.Actor)?.AddHotDot(hotDot);

    void HpConsumption(HpConsumptionInfo consumption) => UpdateUnitData(consumption.Actor)?.AddHpConsumption(consumption);

    /// <summary>
    /// The warning starts even if the enemy isn't found. It lasts until an ability with Stance set,
    /// or a synchronization after a reconnection, ends it.
    /// </summary>
    void PrepareStance(StanceInfo stance)
    {
        models.EnemyPartyModel.Find(_scene.CurrentWave, stance.BattleIndex)?.SetStanceVoice(stance);
        _core.SetCurrentEffectStatus(CoreModel.EFFECT_STATUS.BOSS_ATTACK_STAY);
    }

    void GushEnemy() => _core.SetCurrentStatus(CoreModel.STATUS.WAVE_ANIMATION);

    void BattleResult() => _core.SetCurrentStatus(CoreModel.STATUS.RESULT);

    void BuffNotify(BuffInfo buff)
    {
        // The position of the ability code decides its meaning: a starting buff passes it as the
        // update's action code, an ending one as the code whose buff is to be deleted.
        var unit = buff.Start
            ? UpdateUnitData(buff.Target, "", buff.AbilityCode, effectStatus: buff.EffectStatus)
            : UpdateUnitData(buff.Target, buff.AbilityCode, effectStatus: buff.EffectStatus);
        if (buff is { Start: true, IsShowPopup: true })
            unit?.AddStartBuff(buff);
    }

    /// <returns>The unit in the report; null if it isn't on the field.</returns>
    BaseUnitModel? UpdateUnitData(
        UnitInfo? unitInfo,
        string deleteBuffAbilityCode = "",
        string updateActionCode = "",
        int countUntilTransform = -1,
        EFFECT_STATUS effectStatus = EFFECT_STATUS.NONE
    )
    {
        // Every type but PLAYER is looked up among the enemies of the scene's current wave, so a
        // battle index is only meaningful within that wave.
        BaseUnitModel? unit = unitInfo switch
        {
            null => null,
            { UnitType: (int)BaseUnitModel.UNIT_TYPE.PLAYER } => models.PlayerPartyModel.GetUnit(unitInfo.BattleIndex),
            _ => models.EnemyPartyModel.Find(_scene.CurrentWave, unitInfo.BattleIndex),
        };
        // The unit can only be non-null if unitInfo was, which is why the null-forgiving operator
        // holds.
        unit?.UpdateUnitData(unitInfo!, deleteBuffAbilityCode, updateActionCode, countUntilTransform, effectStatus);
        return unit;
    }
}
