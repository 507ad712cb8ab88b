/*
 * Assembles the table from the stopwatch, field and hand presenters and starts a run on it.
 * OnStarted sets up the model first and the presenters after it, then raises _isInitialized.
 * AfterShowTransition may come before or after that, so CountDown waits for the flag.
 */
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.MiniGame;
using Tarvo.Shared;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>The mini game's table. Deals, and starts the countdown once nothing covers the screen.</summary>
public sealed class SceneInitializePresenter : BasePresenter, IViewComponentAfterShowTransition
{
    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly Model.MiniGameTop.SceneModel _topModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly StopWatchPresenter _stopWatch = new();
    readonly HandPresenter _hand = new();
    readonly FieldPresenter _field = new();
    readonly MainUIPresenter _mainUI;
    bool _isInitialized;

    public SceneInitializePresenter()
    {
        _mainUI = new(_stopWatch, _field, _hand);
        Ui.Layer("MiniGame", Ui.Desk(), _mainUI).Add(this);
    }

    protected override void OnStarted()
    {
        _sceneManager.AddSceneExitHandler(_topModel.OnSceneExit);
        _sharedSceneModel.SetCanUseBackKey(true);
        _bgmPlayer.Play("");
        // Must precede the presenters: they read the time limit, target and hands, which throw
        // until the model has a run.
        _model.Initialize();
        _mainUI.Initialize();
        _stopWatch.Initialize();
        _hand.Initialize();
        _field.Initialize();
        _isInitialized = true;
    }

    public Task AfterShowTransition()
    {
        // Not awaited, so that the transition can finish while the countdown still waits.
        CountDown().Forget();
        return Task.CompletedTask;
    }

    async Task CountDown()
    {
        // A count of 1 means that no other scene is loaded on top of this one.
        await Wait.Until(() => _isInitialized && Stage.Current.Scenes.Loaded.Count == 1, Gone);
        _model.UpdateGameState(GAME_STATE.COUNT_DOWN);
    }
}
