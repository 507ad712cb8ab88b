/*
 * Plays the timed parts of a battle: the opening, special abilities, wave changes and the final
 * blow. The opening, special ability and wave sequences end by sending a command through
 * SendCaller, and the status moves on with GoOn only if that succeeds; otherwise GiveUp closes the
 * connection. Sequences can overlap and look at each other's _playing flags: a wave change and the
 * final blow both wait for a running special ability. The time limit alert is held during special
 * abilities and waves and resumed afterwards.
 */
using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.AbilityAnimationModel;
using static Tarvo.Model.Battle.CoreModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Plays the sequences between messages. The server waits for the client after each special ability and each wave.</summary>
public sealed partial class GameManager
{
    const float FinalAttackTimeScale = .3f;
    /// <summary>
    /// Real time, because the delay is unscaled: at a time scale of 0.3, these 1500 ms show about
    /// 450 ms of animation.
    /// </summary>
    const float FinalAttackMsec = 1500;

    /// <summary>Longer than any special ability. One whose effects never report their end is ended after this time.</summary>
    const double LongestSpecialSeconds = 15;

    /// <summary>
    /// Plays a sequence that the server waits for. If it fails, restores the field and closes the connection: after reconnecting, the
    /// client sends whatever the server waits for.
    /// </summary>
    async Task Play(Func<Task> steps, Sequence sequence)
    {
        // Held until the method returns, so it also covers restoring the field after a failure.
        using var guard = _tapGuardView.HoldTapGuard();
        if (await Attempt(steps, sequence))
            return;
        // Its result is ignored, so that a failure while restoring doesn't keep the connection
        // from being closed.
        await Attempt(RestoreStage);
        GiveUp();
        UpdateStatus(STATUS.NONE);
    }

    /// <summary>
    /// Resets what an interrupted special ability can leave behind, then brings both sides back in.
    /// It doesn't check which sequence failed.
    /// </summary>
    Task RestoreStage()
    {
        _models.AbilityAnimationModel.ClearActionInfo();
        _models.AbilityAnimationModel.SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND.NONE);
        BattleStage.SetSpecialAbilityAnimePlaying(false);
        BattleStage.Trigger("MoveIn");
        Players.SpecialEnd();
        Enemies.SpecialEnd();
        return Task.WhenAll(Players.InAnimation(), Enemies.InAnimation());
    }

    async Task StartAnimation()
    {
        // Releases the point display on every way out, including the early return and an
        // exception.
        using var hidingPoints = Disposable.Create(() => BattleStage.SetIsLockUpdateSpecialAbilityPoint(false));
        await BattleStage.PlayBackground("Start");
        if (Core.IsAllOutBattle)
        {
            // Here the player's units enter before the warning, whereas WaveIn announces a boss
            // first.
            await Players.InAnimation();
            await BossWarning();
            await Enemies.AllOutBattleInAnimation();
        }
        else
            await WaveIn();
        await BattleStage.Play("StartMoveIn");
        if (!await SendCaller(() => Scene.SyncStart(false)))
            GiveUp();
        // The wait goes on even after GiveUp. While Sequence.Start is set, Reconnect sends
        // SyncStart again, so the state can still arrive.
        await Wait.Until(() => Scene.Synchronized || Core.IsOver, Gone);
        if (Core.IsOver)
            return;
        if (Scene.IsUseQuestBuff)
            await QuestBuff();
        // Must come before the wait below, which needs the display to catch up with the points.
        // The second disposal at the end of the method does nothing.
        hidingPoints.Dispose();
        await Wait.Until(() => BattleStage.IsAppliedCurrentPointToDisplay, Gone);
        await Task.WhenAll(Players.PassiveAnimation(), BattleStage.PlayLinkSkills());
        await BattleStage.Play("Start");
        // If this fails, Reconnect sends StartCmd itself once this sequence is no longer playing
        // and the server still reports BeforeStart.
        if (await SendCaller(() => Command(proxy => proxy.StartCmd(Scene))))
            GoOn(STATUS.START);
        else
            GiveUp();
    }

    /// <summary>Brings the player's units in. A boss is announced first, and enters together with them.</summary>
    async Task WaveIn()
    {
        // BossUnits is keyed by wave number. Without an entry for the current wave, only the
        // player's units are animated here.
        if (!_models.EnemyPartyModel.BossUnits.ContainsKey(Scene.CurrentWave))
        {
            await Players.InAnimation();
            return;
        }
        await BossWarning();
        await Task.WhenAll(Players.InAnimation(), Enemies.InAnimation());
    }

    Task BossWarning() => BattleStage.Play("BossText");

    async Task QuestBuff()
    {
        await BattleStage.Play("QuestBuff");
        BattleStage.Trigger("QuestBuffLoop");
        Scene.OnUseQuestBuffChangeCommand.Send();
    }

    async Task SpecialAbilityAnimation()
    {
        var abilities = _models.AbilityAnimationModel;
        HoldTimeLimitAlert();
        BattleStage.StopCountTimer();
        var (actor, ability) = abilities.SpecialAbilityData;
        await BattleStage.UpdateCutInImages(actor, ability);
        BattleStage.SetSpecialAbilityAnimePlaying(true);
        await BattleStage.Play("SpecialAbility");
        await SpecialEffect(ability);
        await Task.WhenAll(Players.MotionPlaying(), Enemies.MotionPlaying());
        Players.SpecialEnd();
        Enemies.SpecialEnd();
        // Reset before the finish command goes out: the check further down takes CUT_IN as the
        // sign of a new ability, and a later reset would erase it.
        abilities.SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND.NONE);
        var isFinal = ability?.ActionInfo.FinalAttack ?? false;
        // After a final attack the field isn't moved back in, because FinalBlow takes over as soon
        // as this sequence ends.
        if (!isFinal)
        {
            BattleStage.SetSpecialAbilityAnimePlaying(false);
            await BattleStage.Play("MoveIn");
            // OnCurrentEffectStatus triggers this only when the status is reported, so a stay
            // still in force is started again here.
            if (Core.CurrentEffectStatus == EFFECT_STATUS.BOSS_ATTACK_STAY)
                BattleStage.Trigger("BossAttackStay");
        }
        if (!await SendCaller(() => Command(proxy => proxy.FinishSpecialAbilityCmd())))
            GiveUp();
        else if (!isFinal && !_playing.HasFlag(Sequence.Wave))
            GoOn(STATUS.SPECIAL_ABILITY_ANIMATION);
        // Another one arrived before the client had finished this one.
        if (abilities.CurrentSpecialAnimationKind == SPECIAL_ANIMATION_KIND.CUT_IN)
            UpdateStatus(STATUS.SPECIAL_ABILITY_ANIMATION);
        ResumeTimeLimitAlert();
    }

    /// <summary>
    /// The effect counts as over once its ability has left AbilityAnimationInfo, which is checked
    /// repeatedly.
    /// </summary>
    async Task SpecialEffect(BattleAbilityAnimationInfo? ability)
    {
        var abilities = _models.AbilityAnimationModel;
        // It may be over already, if all running animations were cleared meanwhile.
        if (abilities.CurrentSpecialAnimationKind == SPECIAL_ANIMATION_KIND.CUT_IN)
            abilities.SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND.EFFECT);
        var end = Time.Now + LongestSpecialSeconds;
        await Wait.Until(() => IsOver() || Time.Now >= end, Gone);
        if (IsOver())
            return;
        // Reached only while the list still contains the ability, hence the non-null access. These
        // two flags also release FinalBlow if it is waiting for the same ability.
        ability!.SetStartDamageAnimation();
        ability.SetForceEnd();
        await Wait.Until(IsOver, Gone);

        bool IsOver() => !abilities.AbilityAnimationInfo.Contains(ability);
    }

    async Task WaveAnimation()
    {
        HoldTimeLimitAlert();
        await Wait.While(() => _playing.HasFlag(Sequence.SpecialAbility), Gone);
        EndBossAlert();
        BattleStage.StopCountTimer();
        // Plays at least one wave, then any others missed. With IsOverWave set, ServerWave 3 and
        // CurrentWave 1, it plays waves 2 and 3 and stops, as 3 > 3 is false.
        do await NextWave();
        while (_models.ReconnectModel.IsOverWave && _models.ReconnectModel.ServerWave > Scene.CurrentWave);
        _models.ReconnectModel.SetOverWave(false);
        if (await SendCaller(() => Command(proxy => proxy.PauseCmd(false, false))))
            GoOn(STATUS.WAVE_ANIMATION);
        else
            GiveUp();
        ResumeTimeLimitAlert();
    }

    async Task NextWave()
    {
        await Enemies.WaitDeadMotion();
        _models.AbilityAnimationModel.ClearActionInfo();
        await Players.OutAnimation();
        await BattleStage.Play("Wave");
        // Must precede WaveIn, which looks up the boss by the current wave.
        Scene.UpdateWave(Scene.CurrentWave + 1);
        await Enemies.ClearUnits();
        Enemies.CreateEnemyUnits();
        BattleStage.SetBossHP();
        await WaveIn();
    }

    void OnFinalAbility(BattleAbilityAnimationInfo? abilityAnimationInfo)
    {
        if (abilityAnimationInfo is null)
            return;
        HoldUntilResult();
        // Not awaited. SeeOutLastBlow waits for Sequence.LastBlow to clear instead, for at most
        // FinalAbilitySeconds.
        PlayFinalAnimation(abilityAnimationInfo).Forget();
    }

    /// <summary>Plays the final blow. If that fails, the result follows all the same.</summary>
    async Task PlayFinalAnimation(BattleAbilityAnimationInfo ability)
    {
        // FinalBlow may have failed during slow motion, so normal speed is restored here.
        if (!await Attempt(() => FinalBlow(ability), Sequence.LastBlow))
            Time.Scale = 1;
        // After a special ability that ends the battle, the server sends only the result, and a paused server doesn't send that.
        if (Core.RealTimeBattleProxy is not { IsPaused: true })
            return;
        await SendCaller(() => Scene.UpdatePause(false, false));
        Time.Scale = 1;
    }

    /// <summary>Plays the final blow in slow motion.</summary>
    async Task FinalBlow(BattleAbilityAnimationInfo ability)
    {
        BattleStage.StopCountTimer();
        await Wait.Until(() => ability.StartDamageAnimation || ability.ForceEnd, Gone);
        EndBossAlert();
        EndTimeLimitAlert();
        // A null ActiveAbilityMaster counts as an ordinary attack, so the field moves out for it
        // too.
        if (ability.ActiveAbilityMaster is not { Special: true })
            BattleStage.Trigger("MoveOut");
        Time.Scale = FinalAttackTimeScale;
        BattleStage.Trigger("FinalBlow");
        await Wait.Delay(FinalAttackMsec, unscaled: true, Gone);
        Time.Scale = 1;
        await Wait.While(() => _playing.HasFlag(Sequence.SpecialAbility), Gone);
        if (Core.IsAllOutBattle)
        {
            Players.SetCanvasesActive(false);
            await Enemies.AllOutBattleDeadAnimation();
            // Set only after the animation has completed. SeeOutLastBlow plays it if this is still
            // false, so it is neither repeated nor lost when this sequence fails earlier.
            _isPlayedAllOutBattleDeadAnimation = true;
        }
        Players.PlayWinMotion();
        // Gives the win motion a frame to begin, so that the next wait sees it.
        await Wait.NextFrame(Gone);
        await Players.MotionPlaying();
        await Wait.Delay(1000, token: Gone);
    }

    void OnCurrentEffectStatus(EFFECT_STATUS effectStatus)
    {
        if (effectStatus == EFFECT_STATUS.BOSS_ATTACK_STAY)
            BattleStage.Trigger("BossAttackStay");
        else if (effectStatus == EFFECT_STATUS.END_EFFECT)
            BattleStage.Trigger("EndEffect");
    }

    /// <summary>
    /// Does nothing unless the stay is in force, so several sequences can call it in turn.
    /// </summary>
    void EndBossAlert()
    {
        if (Core.CurrentEffectStatus == EFFECT_STATUS.BOSS_ATTACK_STAY)
            Core.SetCurrentEffectStatus(EFFECT_STATUS.END_EFFECT);
    }

    void OnPlayAlert(bool alerted)
    {
        // The flag keeps repeated reports from restarting a running alert.
        if (alerted && !_isPlayingTimeLimitAlert && !Core.IsOver)
        {
            _isPlayingTimeLimitAlert = true;
            BattleStage.Trigger("TimeLimitDanger");
        }
        // The clock continues while the connection is lost. If it is then set back only a little, the alert mustn't start twice.
        else if (!alerted && Scene.RemainingMilliSec > 2 * SceneModel.ALERT_MILLI_SEC)
            EndTimeLimitAlert();
    }

    void EndTimeLimitAlert()
    {
        // Must come before the flag is cleared, since it does nothing without it.
        HoldTimeLimitAlert();
        _isPlayingTimeLimitAlert = false;
    }

    /// <summary>
    /// Leaves the flag set, so that ResumeTimeLimitAlert knows there is an alert to continue.
    /// </summary>
    void HoldTimeLimitAlert()
    {
        if (_isPlayingTimeLimitAlert)
            BattleStage.Trigger("WaitEffect");
    }

    void ResumeTimeLimitAlert()
    {
        // Passes the elapsed share of the alert period: 0 when ALERT_MILLI_SEC remains, 0.5 at
        // half of it and 1 when time is up. The cast keeps the division from dropping the
        // fraction.
        if (_isPlayingTimeLimitAlert)
            BattleStage.ResumeTimeLimitDanger(1 - Scene.RemainingMilliSec / (float)SceneModel.ALERT_MILLI_SEC);
    }
}
