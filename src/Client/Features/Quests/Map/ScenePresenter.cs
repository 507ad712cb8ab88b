/*
 * Sets up the model of a chapter's map and then starts the UIPresenter that builds the screen. The
 * chapter and the cleared quest have to be settled first, because UIPresenter reads both while it
 * opens.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>The quest map of a chapter.</summary>
public class ScenePresenter : BasePresenter
{
    [Inject]
    readonly Model.MainQuest.SceneModel _sceneModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestLastSelectModel _questLastSelectModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    public ScenePresenter()
        : this(new UIPresenter(new UIView())) { }

    /// <summary>For screens with another kind of map.</summary>
    protected ScenePresenter(UIPresenter uiPresenter)
    {
        UIPresenter = uiPresenter;
        uiPresenter.Object.Add(this);
    }

    protected UIPresenter UIPresenter { get; }

    protected override void OnCreated() => ModelInitialize();

    /// <summary>Only the first victory in a quest unlocks anything.</summary>
    protected virtual void ModelInitialize()
    {
        // A chapter already chosen, or an event map, is kept. Otherwise the chapter of the last
        // selected quest is used, and it may still be null.
        if (_sceneModel is { IsEventMap: false, QuestGroupMaster: null })
            _sceneModel.SetMaster(LastGroup(), isEventMap: false, openQuestGroup: false);
        _sharedSceneModel.ShowHeader(true, _sceneModel.QuestGroupMaster?.Title ?? "");
        // With an empty code UIPresenter skips PlayReleaseAnimation, so a repeated win does not
        // play it again.
        if (!_questModel.IsClearedOnce(_sceneModel.ClearedQuestCode))
            _sceneModel.SetClearedQuestCode("");
        UIPresenter.Initialize().Forget();
    }

    QuestGroupMaster? LastGroup() =>
        _questMasterModel.GetQuestGroupMaster(_questMasterModel.GetQuestMaster(_questLastSelectModel.LastSelectQuestCode)?.QuestGroupCode);
}
