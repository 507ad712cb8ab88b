/*
 * Calls ShowHeader(false) and initializes the SceneModel, which counts the tips and sets the flag
 * that TipsPreviewPresenter waits for before it sets up.
 */
using Tarvo.Model;
using Tarvo.Model.TipsList;

namespace Tarvo.Presenter.TipsList;

/// <summary>The screen that lists all current tips.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(false);
        _sceneModel.Initialize();
    }
}
