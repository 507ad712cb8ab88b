using Mirel.MVRP;
using Tarvo.Model.Battle;
using Tarvo.View;
using STATUS = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// Directs a battle from its opening to its result: plays the sequence that belongs to each new status. Every battle has its own, in front
/// of everything else on its screen.
/// </summary>
public sealed partial class GameManager : Component
{
    [Flags]
    enum Sequence
    {
        None = 0,
        Start = 1,
        SpecialAbility = 2,
        Wave = 4,
        LastBlow = 8,
    }

    [Inject]
    readonly Models _models;

    [Inject]
    readonly SceneManager _sceneManager;

    [Inject]
    readonly DialogManager _dialogManager;

    readonly TapGuardView _tapGuardView = new();

    /// <summary>The tap guards from the final blow, or from the result, until the player has something to choose.</summary>
    readonly CompositeDisposable _endHolds = [];

    /// <summary>
    /// The running sequences. A wave or the last blow can begin during a special ability, and then waits for its end. The status doesn't
    /// show this: it may change meanwhile, for example when the connection is lost.
    /// </summary>
    Sequence _playing;
    bool _isPlayingTimeLimitAlert;
    bool _isPlayedAllOutBattleDeadAnimation;
    BattleStartDTO? _battle;

    public GameManager()
    {
        _tapGuardView.Place.Pin(.5f, .5f);
        this.Put(_tapGuardView);
    }

    public required IBattleStage BattleStage { get; init; }

    CoreModel Core => _models.CoreModel;
    SceneModel Scene => _models.SceneModel;
    IPlayerPartiesStage Players => BattleStage.PlayerParties;
    IEnemyPartyStage Enemies => BattleStage.EnemyParty;

    protected override void OnCreated()
    {
        Core.Initialize();
        Core.CurrentStatusObservable.Skip(1).OnMainThread().Subscribe(OnCurrentStatus).AddTo(this);
        Core.SetCurrentEffectStatus(CoreModel.EFFECT_STATUS.NONE);
        Core.CurrentEffectStatusObservable.Skip(1).OnMainThread().Subscribe(OnCurrentEffectStatus).AddTo(this);
        Scene.OnPlayAlertObservable.Skip(1).OnMainThread().Subscribe(OnPlayAlert).AddTo(this);
        _models.AbilityAnimationModel.OnFinalAbilityAnimationInfoObservable.Skip(1).OnMainThread().Subscribe(OnFinalAbility).AddTo(this);
        Scene.OnSynchronizedObservable.Skip(1).Where(static isDone => isDone).Subscribe(_ => OnSynchronized()).AddTo(this);
        UpdateStatus(STATUS.CREATE_BATTLE);
    }

    protected override void OnAppPaused(bool isPaused)
    {
        if (isPaused)
        {
            Core.RealTimeBattleProxy?.StopTimer();
            Suspend().Forget();
        }
        else
            Core.RealTimeBattleProxy?.StartTimer();
    }

    protected override void OnAppQuit() => Core.CloseRealTimeBattleProxy();

    /// <summary>A battle that is left early mustn't leave the game frozen, nor its connection open.</summary>
    protected override void OnDestroyed()
    {
        // The next battle may have begun already.
        if (!ReferenceEquals(_battle, Core.BattleStartDTO))
            return;
        Time.Scale = 1;
        Core.CloseRealTimeBattleProxy();
    }

    public void UpdateStatus(STATUS status) => Core.SetCurrentStatus(status);

    void OnCurrentStatus(STATUS status)
    {
        switch (status)
        {
            case STATUS.CREATE_BATTLE:
                Prepare(CreateBattle).Forget();
                break;
            case STATUS.INIT_PRESENTER_AND_VIEW:
                Prepare(WaitInitialize).Forget();
                break;
            case STATUS.START:
                Play(StartAnimation, Sequence.Start).Forget();
                break;
            case STATUS.LOOP:
                Loop();
                break;
            case STATUS.SPECIAL_ABILITY_ANIMATION:
                Play(SpecialAbilityAnimation, Sequence.SpecialAbility).Forget();
                break;
            case STATUS.WAVE_ANIMATION:
                Play(WaveAnimation, Sequence.Wave).Forget();
                break;
            case STATUS.RECONNECT:
                Reconnect().Forget();
                break;
            case STATUS.RESULT:
                Result().Forget();
                break;
        }
    }

    /// <returns>False if it failed, which has been logged.</returns>
    async Task<bool> Attempt(Func<Task> step, Sequence sequence = Sequence.None)
    {
        _playing |= sequence;
        try
        {
            await step();
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            return false;
        }
        finally
        {
            _playing &= ~sequence;
        }
    }

    /// <summary>Runs a step of the preparation. If it fails, the player gets a message and returns home.</summary>
    async Task Prepare(Func<Task> step)
    {
        if (await Attempt(step))
            return;
        OverlayLoadingManager.Hide();
        Core.CloseRealTimeBattleProxy();
        await TellAndGoHome("エラー", "バトルをはじめられませんでした。" + GoesHome);
    }

    Task CreateBattle()
    {
        _battle = Core.BattleStartDTO ?? throw new InvalidOperationException("There is no battle to fight.");
        ModelsInitialize(_battle);
        if (Core.TutorialGuide is { } guide)
            InitializeTutorialBattle(guide);
        else
            OpenBattleCh();
        UpdateStatus(STATUS.INIT_PRESENTER_AND_VIEW);
        return Task.CompletedTask;
    }

    void ModelsInitialize(BattleStartDTO start)
    {
        Scene.Initialize();
        _models.PlayerPartyModel.Initialize(start.BattleParty);
        _models.EnemyPartyModel.Initialize(start.Enemies);
        _models.SealPoolModel.Initialize(start.BattleParty.BattleSeals);
        _models.AbilityAnimationModel.Initialize();
        _models.SpecialAbilityPointModel.Initialize();
        // If the last battle was left while catching up, this one mustn't skip waves.
        _models.ReconnectModel.SetOverWave(false);
    }

    void InitializeTutorialBattle(ITutorialBattleGuide guide) =>
        new TutorialBattleManager(_models, Core.TutorialBattleModel, guide, Gone).Initialize(Core.CreateTutorialRealTimeBattleProxy());

    void OpenBattleCh()
    {
        Core.CreateRealTimeBattleProxy();
        Core.RealTimeBattleProxy!.OpenBattleCh(_models, Gone);
    }

    async Task WaitInitialize()
    {
        // The server may report the points from a buff at any time. They are displayed after the buff's animation.
        BattleStage.SetIsLockUpdateSpecialAbilityPoint(true);
        await BattleStage.AllInitialize();
        OverlayLoadingManager.Hide();
        UpdateStatus(STATUS.START);
    }

    /// <summary>Continues the battle, unless the status has moved on while the command was being sent.</summary>
    void GoOn(STATUS done)
    {
        if (Core.CurrentStatus == done || Core.CurrentStatus is STATUS.NONE or STATUS.RECONNECT)
            UpdateStatus(STATUS.LOOP);
    }

    void Loop()
    {
        BattleStage.StartCountTimer();
        // The player minimised the window during an animation, or while the field was loading.
        if (Stage.Current.IsPaused)
            Suspend().Forget();
    }

    /// <summary>Pauses the battle while the window is minimised. The player resumes it in the pause dialog.</summary>
    async Task Suspend()
    {
        // The player may have clicked to continue just before, and the server doesn't know yet.
        if (Scene.Pause)
            await Wait.While(() => Stage.Current.IsPaused && Scene.Pause, Gone);
        if (_playing.HasFlag(Sequence.LastBlow) || Core.TutorialGuide is not null || Scene.Pause)
            return;
        if (!await Scene.StopForDialog(isSuspend: true))
            return;
        await Wait.While(static () => Stage.Current.IsPaused, Gone);
        BattleStage.OpenPauseDialog();
    }

    void HoldUntilResult() => _endHolds.Add(_tapGuardView.HoldTapGuard());
}
