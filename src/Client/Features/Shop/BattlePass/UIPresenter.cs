using Tarvo.Model;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The screen of a battle pass. It stays empty until the server has sent the player's progress.</summary>
public sealed class UIPresenter : BattlePassPresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly HeaderPresenter _header = new();
    readonly MainContentsPresenter _mainContents = new();
    readonly FooterPresenter _footer = new();
    readonly UIView _view;

    public UIPresenter()
    {
        _view = new(_header, _mainContents, _footer);
        _view.Object.Add(this);
    }

    /// <summary>False for a screen whose records have already been loaded.</summary>
    public bool AsksServer { get; init; } = true;

    protected override void OnStarted() => Open().Forget();

    async Task Open()
    {
        if (!CheckTerm())
            return;
        // Show the header first, so that the player can go back even if the request fails.
        _sharedSceneModel.ShowHeader(true, _sceneModel.GetBattlePassTitle());
        if (AsksServer)
            await _battlePassModel.GetBattlePassTopData((int)_sceneModel.MissionKind, setMasters: true);
        Gone.ThrowIfCancellationRequested();
        _view.SetActive(true);
        _header.Initialize();
        _mainContents.Initialize();
        _footer.Initialize();
        _battlePassModel.ServerChangedObservable.Subscribe(_ => _mainContents.UpdateCourses()).AddTo(this);
        Watch.Value(() => _sceneModel.PlayingLevelUpAnimation).Subscribe(_view.SetButton).AddTo(this);
        _view.SkipAnimationButtonObservable.Subscribe(_ => _sceneModel.SetSkipLevelUpAnimation(true));
        if (AsksServer)
            await _header.OpenDialogs();
    }
}
