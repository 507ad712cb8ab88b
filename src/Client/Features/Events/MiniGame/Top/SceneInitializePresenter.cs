/*
 * Builds the screen and runs its start in a fixed order: music and header, placeholders, the
 * season, real values, then the pictures. The placeholder step can't be left out, because
 * ScoreBoardPresenter creates its rows there and later just fills them. If the season fails to
 * load or the screen is gone by then, SetUp stops and the buttons stay unconnected.
 */
using Tarvo.Model;
using Tarvo.Model.MiniGameTop;
using Tarvo.Shared;

namespace Tarvo.Presenter.MiniGameTop;

/// <summary>The screen before the mini game. Its buttons work once the season is loaded.</summary>
public sealed class SceneInitializePresenter : BasePresenter
{
    public const string BGM_NAME = "bgm_044";

    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly NavigatorModel _navigatorModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly ScoreBoardPresenter _scoreBoard = new();
    readonly MainUIPresenter _mainUI;

    public SceneInitializePresenter()
    {
        _mainUI = new(_scoreBoard);
        Ui.Layer("MiniGameTop", Ui.Backdrop("market day bunting stall", 3, focus: .08f), _mainUI).Add(this);
    }

    protected override void OnStarted()
    {
        // Registered before loading begins, so that leaving early also reaches the handler.
        _sceneManager.AddSceneExitHandler(_model.OnSceneExit);
        SetUp().Forget();
    }

    async Task SetUp()
    {
        _bgmPlayer.Play(BGM_NAME, fadeWithSpecifiedEmptyBgm: true);
        _sharedSceneModel.ShowHeader(showPlayerInfo: false, showHelpButton: false);
        _navigatorModel.Initialize(NavigatorEnum.FUNCTION_KIND.MINI_GAME, null);
        _mainUI.InitializeBeforeGetMiniGame();
        _scoreBoard.InitializeBeforeGetMiniGame();
        if (!await _model.GetMiniGame() || IsGone)
            return;
        _mainUI.InitializeAfterGetMiniGame();
        _scoreBoard.InitializeAfterGetMiniGame();
        // Held until the method ends, which covers the loading of the pictures.
        using var hold = HoldLoading();
        await _model.LoadMiniGameAssets();
    }
}
