/*
 * Features one quest category with its title, end and badge, and on a tap stores it in the shared
 * scene model before the chapter list is loaded.
 */
using Mirel.MVRP;

namespace Tarvo.Presenter.QuestList;

/// <summary>A featured story: leads to the list of its chapters.</summary>
public sealed class PickUpCategoryPresenter() : PickUpPresenter(QuestListBalloonKindEnum.KIND.Category)
{
    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    public void Initialize(QuestPickUpMaster questPickUpMaster)
    {
        // With an unknown category nothing is shown or subscribed here.
        if (QuestMasterModel.GetQuestCategoryMaster(questPickUpMaster.KindCode) is not { } category)
            return;
        Show(questPickUpMaster, category.Title, category.EndAt, () =>
        {
            // The lock is tested at the tap and not before, so a locked story is featured too.
            if (!CheckReleased(category.ReleaseQuestCode))
                return;
            _mainQuestListSceneModel.SetMaster(category, category.QuestGroupListBGName, null);
            LoadScene(SceneCodes.MainQuestList);
        });
        View.Badge.Initialize(BadgePresenter.BadgeType.Quest_Category, category.Code);
    }
}
