/*
 * Stages a battle from a timeline that stops for lines of talk. The constructor arranges the
 * script's presenters, OnCreated subscribes to the scene model's commands and starts the timeline
 * at speed zero, and SetUp lets it run after loading. Motions and animations arrive as commands
 * and go to the enemies or the friends, depending on their data. At each line the timeline calls
 * TalkButtonActive and TalkButtonInactive by name.
 */
using Tarvo.Model;
using Tarvo.Model.DirectionBattle;
using Tarvo.Presenter.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>A staged battle, which isn't fought: a timeline plays it from start to end.</summary>
public sealed class DirectionBattleManager : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly DirectionBattleScript _script = new();
    readonly TimelinePlayer _directionDirector = new() { Speed = 0 };
    readonly BGPresenter _bgPresenter;
    readonly PlayerPartiesPresenter _playerPartiesPresenter;
    readonly EnemyPartyPresenter _enemyPartyPresenter;
    readonly AnimatorPresenter _uiAnimatorPresenter;

    /// <summary>
    /// The presenters are taken from the script instead of being created here, so the effects that
    /// the script binds to its figures appear on the ones on the screen.
    /// </summary>
    public DirectionBattleManager()
    {
        (_bgPresenter, _playerPartiesPresenter, _enemyPartyPresenter) = (_script.Background, _script.Friends, _script.Enemies);
        _uiAnimatorPresenter = new(BattleTimelines.Staged(_script.CutIn));
        var field = new SceneObject("Field").Put(_enemyPartyPresenter, _playerPartiesPresenter);
        (field.Place.AnchorMin, field.Place.AnchorMax) = (new(.5f, 0), new(.5f, 0));
        // The field is anchored to the middle of the bottom edge and moved left by half the
        // reference width. An x of half that width in the script therefore lands in the middle of
        // the screen, however wide it is.
        field.Place.AnchoredPosition = new(-Screen.ReferenceWidth / 2, 0);
        // The name has to be DirectorName, because the script's pauses find this object by it.
        this.Named(DirectionBattleScript.DirectorName)
            .With(_directionDirector)
            .Put(_bgPresenter, field, _uiAnimatorPresenter, _script.Talk)
            .Place.Stretch();
    }

    /// <summary>A screen's root object is named after the screen. The director below it keeps the name that the timeline uses.</summary>
    public static SceneObject CreateScreen() => Ui.Layer("Screen", new DirectionBattleManager());

    protected override void OnCreated()
    {
        // The subscriptions come before Play, so that no command from the timeline is missed.
        _sceneModel.PlayUIAnimationCommand.Subscribe(PlayUIAnimation).AddTo(this);
        _sceneModel.PlayUnitMotionCommand.Subscribe(PlayUnitMotion).AddTo(this);
        _sceneModel.PlayUnitAnimationCommand.Subscribe(PlayUnitAnimation).AddTo(this);
        _directionDirector.Timeline = _script.Write(_sceneModel, NextTutorial);
        _directionDirector.Play();
    }

    protected override void OnStarted() => SetUp().Forget();

    /// <summary>Holds the timeline at its start until everything but the enemies is loaded.</summary>
    async Task SetUp()
    {
        await _bgPresenter.Initialize();
        await _playerPartiesPresenter.Initialize();
        _enemyPartyPresenter.Initialize();
        _directionDirector.Speed = 1;
    }

    /// <summary>
    /// The timeline calls this as its last step. Without a running tutorial it does nothing.
    /// </summary>
    public void NextTutorial()
    {
        if (_tutorialManager.IsRunning)
            _tutorialManager.Advance();
    }

    /// <summary>Lets the player tap the guide's line away. If there is none, the timeline continues at once.</summary>
    public void TalkButtonActive()
    {
        // Without a line on the screen no tap could come to end the pause, so it is ended here.
        if (_tutorialManager.Talk is { IsTalking: true } talk)
            talk.TalkButtonActive();
        else
            _waitClickModel.Resume();
    }

    public void TalkButtonInactive() => _tutorialManager.Talk?.TalkButtonInactive();

    /// <summary>Plays the same sounds as a real battle.</summary>
    void PlayUIAnimation(string stateName)
    {
        ManagedStatusPresenters.Announce(_uiAnimatorPresenter, stateName);
        _uiAnimatorPresenter.PlayAnimation(stateName);
    }

    void PlayUnitMotion(DirectionBattlePlayMotionData motionData)
    {
        // A motion plays once. If the flag is set, its end starts the looping "wait", which gets
        // no callback of its own, so the chain stops there.
        Action? afterwards = motionData.TransitionWaitMotionFromEndMotion ? () => Play("wait", loop: true, null) : null;
        Play(motionData.MotionKind.GetValue<string>("MotionName") ?? "", loop: false, afterwards);

        // An enemy is found by one position, a friend by the party and the position within it.
        void Play(string motionName, bool loop, Action? playCallback)
        {
            if (motionData.IsEnemy)
                _enemyPartyPresenter.PlayMotion(motionData.PositionIndex, motionName, loop, playCallback);
            else
                _playerPartiesPresenter.PlayMotion(motionData.PartyIndex, motionData.PartyPositionIndex, motionName, loop, playCallback);
        }
    }

    void PlayUnitAnimation(DirectionBattlePlayAnimationData animationData)
    {
        if (animationData.IsEnemy)
            _enemyPartyPresenter.PlayAnimation(animationData.PositionIndex, animationData.AnimationKind);
        else
            _playerPartiesPresenter.PlayAnimation(animationData.PartyIndex, animationData.PartyPositionIndex, animationData.AnimationKind);
    }
}
