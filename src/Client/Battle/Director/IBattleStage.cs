using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// The view of a battle. The <see cref="GameManager"/> decides what plays when, and the stage plays it. Every task completes when its
/// animation has ended. Each side of the field has an interface of its own.
/// </summary>
public interface IBattleStage
{
    IPlayerPartiesStage PlayerParties { get; }
    IEnemyPartyStage EnemyParty { get; }

    /// <summary>Sets up everything on the screen, while the loading screen still covers it. The models are ready.</summary>
    Task AllInitialize();

    /// <summary>Plays a state of the background: "Start".</summary>
    Task PlayBackground(string name);

    /// <summary>
    /// Plays a state of the screen: "BossText", "StartMoveIn", "QuestBuff", "Start", "SpecialAbility", "MoveIn", "Wave", "MoveOut".
    /// </summary>
    Task Play(string name);

    /// <summary>
    /// Starts without waiting: "QuestBuffLoop", "FinalBlow", "MoveOut", "BossAttackStay", "EndEffect", "TimeLimitDanger", "WaitEffect".
    /// </summary>
    void Trigger(string name);

    /// <summary>Changes the look of the screen while a special ability is played.</summary>
    void SetSpecialAbilityAnimePlaying(bool isPlaying);

    /// <summary>Resumes the alert of the last seconds, from 0 (ten are left) to 1 (none).</summary>
    void ResumeTimeLimitDanger(float normalizedTime);

    /// <summary>Starts the clock on the screen.</summary>
    void StartCountTimer();
    void StopCountTimer();

    void SetIsLockUpdateSpecialAbilityPoint(bool isLock);
    bool IsAppliedCurrentPointToDisplay { get; }

    /// <summary>Loads the cut-in images of a special ability.</summary>
    Task UpdateCutInImages(UnitInfo? actor, BattleAbilityAnimationInfo? ability);

    Task PlayLinkSkills();

    /// <summary>Shows the HP bar of the wave's boss, if it has one.</summary>
    void SetBossHP();

    void OpenPauseDialog();
}

/// <summary>The player's side of the field.</summary>
public interface IPlayerPartiesStage
{
    Task InAnimation();
    Task OutAnimation();
    Task PassiveAnimation();

    /// <summary>Completes when all units have finished their motions.</summary>
    Task MotionPlaying();

    /// <summary>Completes when all fallen units have left.</summary>
    Task WaitDeadMotion();
    void PlayWinMotion();
    void SpecialEnd();
    void ResultOutAnimation();
    void ResultMoveAnimation();
    void SetCanvasesActive(bool isActive);
}

/// <summary>The enemy's side of the field.</summary>
public interface IEnemyPartyStage
{
    Task InAnimation();
    Task AllOutBattleInAnimation();
    Task AllOutBattleDeadAnimation();

    /// <summary>Completes when all units have finished their motions.</summary>
    Task MotionPlaying();

    /// <summary>Completes when all fallen units have left.</summary>
    Task WaitDeadMotion();
    void SpecialEnd();
    Task ClearUnits();

    /// <summary>Creates the enemies of the current wave.</summary>
    void CreateEnemyUnits();
}
