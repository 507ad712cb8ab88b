using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The screen of a pass. It shows nothing until the server has told how far the player is.</summary>
public sealed class UIPresenter : BattlePassPresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly HeaderPresenter _header = new();
    readonly MainContentsPresenter _mainContents = new();
    readonly FooterPresenter _footer = new();
    readonly CustomButton _skipAnimationButton = Ui.Quiet("スキップ", Sign.Fast, 26).Hidden();

    public UIPresenter() =>
        Ui.Layer(
                "BattlePass",
                _header.OnScreen(32, 132, 1856, 152, LayoutAlign.UpperCenter).Hidden(),
                _mainContents.OnScreen(32, 312, 1856, 628, LayoutAlign.MiddleCenter).Hidden(),
                _footer.OnScreen(32, 964, 1856, 88, LayoutAlign.LowerCenter).Hidden(),
                _skipAnimationButton.OnScreen(840, 976, 240, 64, LayoutAlign.LowerCenter)
            )
            .Add(this);

    /// <summary>False for a screen whose records are there already.</summary>
    public bool AsksServer { get; init; } = true;

    protected override void OnStarted() => Open().Forget();

    async Task Open()
    {
        if (!CheckTerm())
            return;
        // First, so that the way back is there also when the call fails.
        _sharedSceneModel.ShowHeader(true, _sceneModel.GetBattlePassTitle());
        if (AsksServer)
            await _battlePassModel.GetBattlePassTopData((int)_sceneModel.MissionKind, setMasters: true);
        Gone.ThrowIfCancellationRequested();
        _header.Object.Active = _mainContents.Object.Active = _footer.Object.Active = true;
        _header.Initialize();
        _mainContents.Initialize();
        _footer.Initialize();
        _battlePassModel.ServerChangedObservable.Subscribe(_ => _mainContents.UpdateCourses()).AddTo(this);
        Watch
            .Value(() => _sceneModel.PlayingLevelUpAnimation)
            .Subscribe(playing => _skipAnimationButton.Object.Active = playing)
            .AddTo(this);
        _skipAnimationButton.Clicked.Subscribe(_ => _sceneModel.SetSkipLevelUpAnimation(true));
        if (AsksServer)
            await _header.OpenDialogs();
    }
}
