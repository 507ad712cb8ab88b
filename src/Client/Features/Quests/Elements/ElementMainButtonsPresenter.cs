/*
 * Builds a row of category cards and stores the tapped category in the scene model. It opens
 * nothing itself; whoever watches that model reacts to the choice.
 */
using Tarvo.Model.Master;
using Tarvo.View.ElementQuestList;

namespace Tarvo.Presenter.ElementQuestList;

/// <summary>The categories of material quests to choose from.</summary>
public sealed class ElementMainButtonsPresenter : BasePresenter
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly Model.ElementQuestList.SceneModel _sceneModel;

    readonly HorizontalGroup _root = Ui.Row();

    public ElementMainButtonsPresenter()
    {
        _root.Spacing = 48;
        _root.Object.Add(this);
        Place.Stretch(60, 290, 60, 220);
    }

    public void Initialize()
    {
        // Removing the old cards first lets Initialize run again without doubling the row.
        _root.Object.DestroyAllChildren();
        foreach (var (index, category) in _questMasterModel.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Element).Index())
        {
            var item = new ElementCategoryItemView(category, index);
            // Each handler keeps the category of its own pass through the loop.
            item.ClickObservable.Subscribe(_ => _sceneModel.SetTargetQuestCategoryMaster(category)).AddTo(this);
            _root.Put(item);
        }
    }
}
