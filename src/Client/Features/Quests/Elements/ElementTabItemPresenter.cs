/*
 * Builds a toggle tab for one quest group and passes the player's choice on to the scene model.
 */
namespace Tarvo.Presenter.ElementQuest;

/// <summary>The tab for a group within a category of material quests.</summary>
public sealed class ElementTabItemPresenter : BasePresenter
{
    [Inject]
    readonly Model.ElementQuest.SceneModel _sceneModel;

    public ElementTabItemPresenter() => Ui.Row().Object.Add(this);

    public void Initialize(QuestGroupMaster groupMaster, bool isOn, ToggleGroup toggleGroup)
    {
        var tab = Ui.Tab(groupMaster.Title);
        Object.Put(tab);
        tab.Group = toggleGroup;
        // Comes before the subscription and without notice, so the starting state never reaches
        // SetGroupCode.
        tab.SetWithoutNotify(isOn);
        tab.Changed.Where(on => on && groupMaster.Code != _sceneModel.SelectGroupCode)
            .Subscribe(_ => _sceneModel.SetGroupCode(groupMaster.Code))
            .AddTo(this);
    }
}
