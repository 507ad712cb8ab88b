/*
 * Hosts the background view and, whenever it is enabled, hands it the category and asset name that
 * the scene model holds at that moment.
 */
using Tarvo.View.MainQuestList;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>The background of the chapter list.</summary>
public sealed class BGPresenter : BasePresenter
{
    [Inject]
    readonly Model.MainQuestList.SceneModel _sceneModel;

    readonly BGView _view = new();

    public BGPresenter() => _view.Object.Add(this);

    protected override void OnEnabled() => _view.SetBG(_sceneModel.QuestCategoryMaster?.Category, _sceneModel.AssetName);
}
