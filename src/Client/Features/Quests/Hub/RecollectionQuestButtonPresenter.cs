/*
 * Supplies the release quest, the availability and the destination of the button to recollection
 * chapters.
 */
using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Presenter.QuestList;

/// <summary>Leads to the chapters of recollection quests.</summary>
public sealed class RecollectionQuestButtonPresenter(CustomButton button) : ContentButtonPresenter(button)
{
    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    QuestCategoryMaster? Category => QuestMasterModel.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Recollection).FirstOrDefault();

    protected override string ReleaseQuestCode => ApplicationConfig.Config.RecollectionReleaseRequiredQuestCode;

    /// <summary>
    /// A missing category counts as unavailable, as does one without an open group.
    /// </summary>
    protected override bool IsAvailable =>
        Category is { } category && QuestMasterModel.GetQuestGroupMastersByCategoryCode(category.Code).Any(static group => group.IsOpen);

    protected override void Go()
    {
        // The category is set before the scene loads, because the list scene's model carries the
        // selection.
        _mainQuestListSceneModel.SetMaster(Category, null, null);
        LoadScene(SceneCodes.MainQuestList);
    }
}
