using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.SealReinforce;
using Tarvo.View;

namespace Tarvo.Presenter.SealReinforce;

/// <summary>The screen where the player levels up seals and breaks their limits.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly SealReinforceMainView _view = new();

    public ScenePresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _sceneModel.ResetInitializedFlag();
        _sceneModel.Initialize();
        _sharedSceneModel.ShowHeader(showPlayerInfo: false);
        SetUpMenuButtons().Forget();
    }

    /// <summary>The buttons disable the way to the active screen, which is this one only once it has opened.</summary>
    async Task SetUpMenuButtons()
    {
        await Wait.Until(() => GetActiveSceneCode() == nameof(SceneCodes.SealList), Gone);
        _view.MenuButtons.Initialize(isHome: false);
    }

    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    protected override void OnDisabled() => _sceneModel.EndScene();
}
