using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// What a battle looks like, for the one who directs it: the <see cref="GameManager"/> says what plays when, the stage plays it. Every task
/// ends when the thing named has been played to its end. The holder of the battle screen's presenters is one of these, and the two sides
/// of the field answer for themselves.
/// </summary>
public interface IBattleStage
{
    IPlayerPartiesStage PlayerParties { get; }
    IEnemyPartyStage EnemyParty { get; }

    /// <summary>Brings up everything on the screen; the models are ready, and the curtain is still down.</summary>
    Task AllInitialize();

    /// <summary>Plays a state of the background: "Start".</summary>
    Task PlayBackground(string name);

    /// <summary>
    /// Plays a state of the screen: "BossText", "StartMoveIn", "QuestBuff", "Start", "SpecialAbility", "MoveIn", "Wave", "MoveOut".
    /// </summary>
    Task Play(string name);

    /// <summary>
    /// Starts what nobody waits for: "QuestBuffLoop", "FinalBlow", "MoveOut", "BossAttackStay", "EndEffect", "TimeLimitDanger", "WaitEffect".
    /// </summary>
    void Trigger(string name);

    /// <summary>The screen looks different while a special ability is staged.</summary>
    void SetSpecialAbilityAnimePlaying(bool isPlaying);

    /// <summary>Goes on with the danger of the last seconds, from 0 (ten are left) to 1 (none).</summary>
    void ResumeTimeLimitDanger(float normalizedTime);

    /// <summary>The clock on the screen runs, or stands.</summary>
    void StartCountTimer();
    void StopCountTimer();

    void SetIsLockUpdateSpecialAbilityPoint(bool isLock);
    bool IsAppliedCurrentPointToDisplay { get; }

    /// <summary>Makes ready the pictures with which a special ability is announced.</summary>
    Task UpdateCutInImages(UnitInfo? actor, BattleAbilityAnimationInfo? ability);

    Task PlayLinkSkills();

    /// <summary>Shows the bar of the wave's boss, if it has one.</summary>
    void SetBossHP();

    void OpenPauseDialog();
}

/// <summary>The player's side of the field.</summary>
public interface IPlayerPartiesStage
{
    Task InAnimation();
    Task OutAnimation();
    Task PassiveAnimation();

    /// <summary>Ends when nobody moves any more.</summary>
    Task MotionPlaying();

    /// <summary>Ends when everybody who fell has left.</summary>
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

    /// <summary>Ends when nobody moves any more.</summary>
    Task MotionPlaying();

    /// <summary>Ends when everybody who fell has left.</summary>
    Task WaitDeadMotion();
    void SpecialEnd();
    Task ClearUnits();

    /// <summary>Makes the enemies of the wave that is on now.</summary>
    void CreateEnemyUnits();
}
