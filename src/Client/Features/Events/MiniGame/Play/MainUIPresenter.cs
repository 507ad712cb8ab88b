/*
 * Turns the states of the scene model into a run that the player sees and hears. COUNT_DOWN shows
 * the start and then sets RUNNING; TIME_UP shows its callout and then sets RESULT, which sends the
 * score and opens the result dialog. Each state set here comes back through OnChangeGameState, so
 * the model drives the sequence. Meanwhile OnFrame times the reroll button, and the view only
 * draws what it is told.
 */
using Tarvo.Model;
using Tarvo.Model.MiniGame;
using Tarvo.Shared;
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>Directs a run from the countdown to the result, and handles the score, the shields, the reroll and the exit.</summary>
public sealed class MainUIPresenter : BasePresenter
{
    const string RunningMusic = "bgm_081";
    const string ResultMusic = "bgm_044";

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly MiniGameTerm _term;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly MiniGameResultDialogModel _resultDialogModel;

    [Inject]
    readonly MiniGameRetireDialogModel _retireDialogModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly MainUIView _view;
    readonly MiniGameSounds _sounds = new();
    readonly AnimatorPresenter _fullScreen = new(MiniGameCallouts.Create());
    float _rerollTime;
    /// <summary>
    /// False only while the reroll button cools down. OnFrame counts _rerollTime only then.
    /// </summary>
    bool _isRerollReady = true;
    bool _wasStartShown;

    public MainUIPresenter(SceneObject stopWatch, SceneObject field, SceneObject hand)
    {
        _view = new(stopWatch, field, hand);
        _view.Put(_fullScreen, _sounds).Object.Add(this);
    }

    bool IsRunning => _model.GameState == GAME_STATE.RUNNING;

    public void Initialize()
    {
        // The back key and the pause button ask the same question, and both are ignored once the
        // time is up.
        _sharedSceneModel
            .BackKeyCommand.Merge(_view.PauseButtonObservable)
            .Where(_ => _model.GameState is GAME_STATE.RUNNING or GAME_STATE.COUNT_DOWN)
            .Subscribe(_ => ShowRetireDialog())
            .AddTo(this);
        _view.RerollButtonObservable.FirstOfEach(.05f).Subscribe(OnClickReroll).AddTo(this);
        _model.OnChangeGameStateObservable.Subscribe(state => OnChangeGameState(state).Forget()).AddTo(this);
        _model.OnUpdateFieldObservable.Subscribe(_ => _view.UpdateScore(_model.Score)).AddTo(this);
        _model.OnUpdateScoreUpEffectObservable.Subscribe(_view.SetActiveScoreUpEffect).AddTo(this);
        _model.OnUpdateScoreUpEffectMagnificationObservable.Subscribe(OnUpdateMagnification).AddTo(this);
        _model.OnUpdateShieldCountObservable.Subscribe(_view.UpdateShieldCount).AddTo(this);
        _model.OnUpdateComboObservable.Subscribe(OnUpdateCombo).AddTo(this);
        _model.OnHandSeObservable.Subscribe(_sounds.PlayHand).AddTo(this);
        _model.OnHeadEffectSeObservable.Subscribe(_sounds.PlayHeadEffect).AddTo(this);
        _model.OnShieldUseSeObservable.Subscribe(_ => _sounds.Play(MiniGameSounds.ShieldUse)).AddTo(this);
        _model
            .OnShowTimeLimitEffectObservable.Select(static _ => MiniGameCallouts.Danger)
            .Merge(_model.OnHideTimeLimitEffectObservable.Select(static _ => MiniGameCallouts.DangerHide))
            .Subscribe(state => _fullScreen.PlayAnimationFromPosition(state, 0, 0))
            .AddTo(this);
    }

    protected override void OnFrame()
    {
        // The cooldown stands still outside RUNNING, and goes on from the same point afterwards.
        if (_isRerollReady || !IsRunning)
            return;
        _rerollTime += Time.UnscaledDelta;
        // The cover shrinks as time passes: a quarter of the way through the interval its fill is
        // 0.75.
        _view.UpdateRerollCoverFillAmount(1 - _rerollTime / _model.Tuning.RerollInterval);
        if (_rerollTime < _model.Tuning.RerollInterval)
            return;
        (_rerollTime, _isRerollReady) = (0, true);
        // Refills the cover for the next cooldown. The player does not see this, as the next call
        // hides the cover.
        _view.UpdateRerollCoverFillAmount(1);
        _view.SetActiveRerollButton(true);
        _sounds.Play(MiniGameSounds.RerollReady);
    }

    protected override void OnAppPaused(bool paused)
    {
        // This runs whether the app is pausing or resuming. The check in ShowRetireDialog keeps a
        // second question from opening over the first.
        if (_model.GameState is not (GAME_STATE.TIME_UP or GAME_STATE.RESULT))
            ShowRetireDialog();
    }

    void ShowRetireDialog()
    {
        if (!_dialogManager.IsShowAnyDialog())
            ShowModelDialog(_retireDialogModel, Leave);
    }

    /// <summary>Stops the clock first, so that the run can't end while the screen fades.</summary>
    void Leave()
    {
        // The stop watch was put into the view that this presenter is attached to, so it is found
        // among the children.
        Object.GetInChildren<StopWatchPresenter>()?.Enabled = false;
        LoadPrevScene();
    }

    void OnClickReroll(bool isDisabled)
    {
        _sounds.Play(isDisabled ? MiniGameSounds.Failed : MiniGameSounds.Reroll);
        if (isDisabled || !IsRunning)
            return;
        // _rerollTime is already 0, from the start or from the end of the last cooldown, so
        // clearing this flag is enough to begin a new one.
        _isRerollReady = false;
        _view.SetActiveRerollButton(false);
        _model.Reroll();
    }

    void OnUpdateCombo(int combo)
    {
        _view.UpdateCombo(combo);
        _sounds.PlayCombo(combo);
    }

    void OnUpdateMagnification(int magnification)
    {
        _view.UpdateScoreUpText(magnification);
        _view.UpdateScoreUpEffectView(_model.GetScoreColorType());
    }

    /// <summary>
    /// The guard on COUNT_DOWN keeps the start callout from playing again if the state comes back.
    /// States not named here need nothing from this class.
    /// </summary>
    Task OnChangeGameState(GAME_STATE state) =>
        state switch
        {
            GAME_STATE.COUNT_DOWN when !_wasStartShown => ShowStart(),
            GAME_STATE.TIME_UP => ShowTimeUp(),
            GAME_STATE.RESULT => ShowResult(),
            _ => Task.CompletedTask,
        };

    async Task ShowStart()
    {
        _wasStartShown = true;
        _sounds.Play(MiniGameSounds.Start);
        // The run begins only after the callout has finished. If the screen closes first, Gone
        // ends the wait and RUNNING is not set.
        await _fullScreen.Run(MiniGameCallouts.Start, Gone);
        _bgmPlayer.Play(RunningMusic, fadeWithSpecifiedEmptyBgm: true);
        _model.UpdateGameState(GAME_STATE.RUNNING);
    }

    async Task ShowTimeUp()
    {
        // An open question about giving up has no use now, and would be in the way of the result
        // dialog.
        _retireDialogModel.Hide();
        _bgmPlayer.Play("", fadeWithSpecifiedEmptyBgm: true);
        _sounds.Play(MiniGameSounds.TimeUp);
        await _fullScreen.Run(MiniGameCallouts.TimeUp, Gone);
        _model.UpdateGameState(GAME_STATE.RESULT);
    }

    /// <param name="termEnd">The message if the period has ended. A score that is sent again may already have been recorded.</param>
    async Task ShowResult(string termEnd = MiniGameTerm.CONFIRM_TERM_END_FINISH_API)
    {
        // On an ended period Check itself tells the player and loads the home screen, so nothing
        // is sent and no result is shown.
        if (!_term.Check(termEnd))
            return;
        _bgmPlayer.Play(ResultMusic, fadeWithSpecifiedEmptyBgm: true);
        // Read before the run is sent, since completing it may change the stored best, and a new
        // record would then be compared with itself.
        var bestScore = _model.MiniGameModel.BestScore;
        if (await _model.CompleteMiniGame() is not { } result)
        {
            // No result means that the recording could not be confirmed, so the player chooses
            // between sending again and leaving.
            await OfferToSendAgain();
            return;
        }

        _resultDialogModel.SetData(result, bestScore);
        ShowModelDialog(_resultDialogModel, Leave);
    }

    /// <summary>Waits until the error message is closed, which may itself leave this screen.</summary>
    async Task OfferToSendAgain()
    {
        await Wait.Delay(300, unscaled: true, Gone);
        // If closing the error message leads to another screen, Gone ends this wait and the
        // question is not asked.
        await Wait.While(() => _dialogManager.IsShowAnyDialog() || _sceneManager.IsLoading, Gone);
        // Yes starts ShowResult again, so this can repeat until a result arrives, the period ends
        // or the player leaves.
        await ShowYesNoMessage(
            "確認",
            "スコアの記録を確認できませんでした。\nもう一度送りますか？",
            () => ShowResult(MiniGameTerm.CONFIRM_TERM_END).Forget(),
            Leave
        );
    }
}
