using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Model.SealReinforce;
using Tarvo.View;

namespace Tarvo.Presenter.SealReinforce;

/// <summary>The screen on which the player's seals grow.</summary>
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
    }

    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    protected override void OnDisabled() => _sceneModel.EndScene();
}
