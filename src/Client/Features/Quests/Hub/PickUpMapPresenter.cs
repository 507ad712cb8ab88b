/*
 * Sets up a featured button from the quest group that the pick-up names, and opens that group's
 * map on a click. Without such a group it returns before anything is shown or subscribed.
 */
using Mirel.MVRP;

namespace Tarvo.Presenter.QuestList;

/// <summary>A featured chapter: leads straight to its map.</summary>
public sealed class PickUpMapPresenter() : PickUpPresenter(QuestListBalloonKindEnum.KIND.PickUpMap)
{
    public void Initialize(QuestPickUpMaster questPickUpMaster, bool isPickUpMap2)
    {
        if (QuestMasterModel.GetQuestGroupMaster(questPickUpMaster.KindCode) is not { } group)
            return;
        Show(questPickUpMaster, group.Title, group.EndAt, () =>
        {
            // The group's first quest decides for the whole chapter. If there is none, an empty
            // code is checked.
            if (CheckReleased(QuestMasterModel.GetQuestMastersByGroupCode(group.Code).FirstOrDefault()?.ReleaseQuestCode ?? ""))
                EnterScene(SceneCodes.MainQuest, group.Code);
        });
        View.Badge.Initialize(BadgePresenter.BadgeType.QuestList_Chapter, group.Code);
        if (isPickUpMap2)
            View.Balloon.ChangePickUpMapBalloonEnum();
    }
}
