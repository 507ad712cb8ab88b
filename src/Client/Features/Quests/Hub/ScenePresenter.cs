/*
 * Builds the hub's layer with its main buttons, then shows the header and requests the player's
 * progress without waiting for the answer.
 */
using Tarvo.Model;

namespace Tarvo.Presenter.QuestList;

/// <summary>The quest hub, which leads to all quests.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly Model.QuestList.SceneModel _sceneModel;

    public ScenePresenter() => Ui.Layer("QuestList", new MainButtonsPresenter()).Add(this);

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _sceneModel.Initialize();
    }
}
