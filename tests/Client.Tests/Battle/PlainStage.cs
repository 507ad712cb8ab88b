/*
 * Replaces the battle's views in tests: one object serves as the stage and as the stages of both
 * parties. Named animations go through Note, which adds them to Played in the order they are asked
 * for and hands back a wait of one frame; other members only wait, only record, or do nothing.
 * Abilities take another path: the constructor subscribes to the ability model, and each published
 * ability is led through its start and end signals. A test can set FailsOnceAt to make one named
 * request throw.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;

namespace Tarvo.Client.Tests.Battle;

/// <summary>A stage on which every animation takes one frame. It records what it is asked to play.</summary>
sealed class PlainStage : IBattleStage, IPlayerPartiesStage, IEnemyPartyStage
{
    public PlainStage(Models models)
    {
        models.AbilityAnimationModel.OnAbilityAnimationInfoObservable.Subscribe(add => PlayAbility(add.Value).Forget());
    }

    public const string Failure = "The stage has fallen down.";

    /// <summary>
    /// Has to equal the recorded text in full, so a background called x is matched by "Background
    /// x". Requests that don't pass through Note can't fail this way.
    /// </summary>
    public string? FailsOnceAt { get; set; }
    public List<string> Played { get; } = [];

    public IPlayerPartiesStage PlayerParties => this;
    public IEnemyPartyStage EnemyParty => this;
    public bool IsAppliedCurrentPointToDisplay => true;

    public Task AllInitialize() => Note("AllInitialize");

    public Task PlayBackground(string name) => Note("Background " + name);

    public Task Play(string name) => Note(name);

    public void Trigger(string name) => Played.Add(name);

    public void SetSpecialAbilityAnimePlaying(bool isPlaying) { }

    public void ResumeTimeLimitDanger(float normalizedTime) => Played.Add("ResumeTimeLimitDanger");

    public void StartCountTimer() => Played.Add("StartCountTimer");

    public void StopCountTimer() => Played.Add("StopCountTimer");

    public void SetIsLockUpdateSpecialAbilityPoint(bool isLock) { }

    public Task UpdateCutInImages(UnitInfo? actor, BattleAbilityAnimationInfo? ability) => Note("CutIn");

    public Task PlayLinkSkills() => Wait.NextFrame();

    public void SetBossHP() { }

    public void OpenPauseDialog() => Played.Add("PauseDialog");

    public Task InAnimation() => Wait.NextFrame();

    public Task OutAnimation() => Wait.NextFrame();

    public Task PassiveAnimation() => Wait.NextFrame();

    public Task MotionPlaying() => Wait.NextFrame();

    public void PlayWinMotion() => Played.Add("Win");

    public void SpecialEnd() { }

    public void ResultOutAnimation() => Note("ResultOut");

    public void ResultMoveAnimation() { }

    public void SetCanvasesActive(bool isActive) { }

    public Task AllOutBattleInAnimation() => Wait.NextFrame();

    public Task AllOutBattleDeadAnimation() => Wait.NextFrame();

    public Task WaitDeadMotion() => Wait.NextFrame();

    public Task ClearUnits() => Wait.NextFrame();

    public void CreateEnemyUnits() { }

    Task Note(string what)
    {
        Played.Add(what);
        if (what != FailsOnceAt)
            return Wait.NextFrame();
        // Cleared before the throw, so the next request of the same name succeeds. Note isn't
        // async: the exception leaves the call itself rather than the returned task, so it also
        // reaches a caller of ResultOutAnimation, which drops the task.
        FailsOnceAt = null;
        throw new InvalidOperationException(Failure);
    }

    static async Task PlayAbility(BattleAbilityAnimationInfo ability)
    {
        await Wait.NextFrame();
        ability.SetStartAbilityEffect();
        ability.SetStartDamageAnimation();
        await Wait.NextFrame();
        // The battle's logic may wait for these signals, so the count goes on until the ability
        // itself says that its effects have ended.
        while (!ability.EndAbilityEffect)
            ability.UpdateEndAbilityEffectCount();
        ability.SetEndAttackMotion();
    }
}
