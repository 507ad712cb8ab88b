/*
 * Decides whether a link may lead to a quest group, a list of groups or a tower. Each check that
 * fails returns Failed, usually after a toast with the reason, and only a link that passes them
 * all reaches Go. IsReleased is the check shared by quests and towers: it asks whether a required
 * quest has been cleared.
 */
using System.Globalization;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

// Quests and towers are unlocked by time and by cleared quests.
public sealed partial class TransitionPresenter
{
    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly TowerModel _towerModel;

    TransitionResult GoToMainQuests() => Go(SceneCodes.QuestList, nameof(SceneCodes.MainQuestList));

    async Task<TransitionResult> GoToQuestGroup(string groupCode)
    {
        // A link without a code leads to the general list, with no checks.
        if (groupCode.Length == 0)
            return GoToMainQuests();
        // Awaited first, so that IsReleased below judges by the quests just fetched.
        await _questModel.GetQuests();
        if (_questMasterModel.GetQuestGroupMaster(groupCode) is not { } group)
            return TransitionResult.Failed;
        if (!group.IsOpen)
            return TellPeriod(group);
        if (!IsReleased(group.ReleaseQuestCode))
            return TransitionResult.Failed;
        return Go(SceneCodes.MainQuest, groupCode);
    }

    /// <summary>
    /// Here the category's period and required quest count, not the group's; the group only says
    /// which list to open.
    /// </summary>
    async Task<TransitionResult> GoToQuestGroupList(string groupCode)
    {
        if (groupCode.Length == 0)
            return GoToMainQuests();
        await _questModel.GetQuests();
        if (
            _questMasterModel.GetQuestGroupMaster(groupCode) is not { } group
            || _questMasterModel.GetQuestCategoryMaster(group.CategoryCode) is not { } category
        )
            return TransitionResult.Failed;
        // Both limits are included: the category is still open exactly at EndAt.
        if (ServerTime.Now < category.BeginningAt || ServerTime.Now > category.EndAt)
            return TellPeriod(group);
        if (!IsReleased(category.ReleaseQuestCode))
            return TransitionResult.Failed;
        return Go(SceneCodes.MainQuestList, groupCode);
    }

    /// <summary>
    /// Returns Failed in both cases, so that callers can return its result directly. It doesn't
    /// check whether the group is open; any time from BeginningAt on is reported as ended.
    /// </summary>
    TransitionResult TellPeriod(QuestGroupMaster group)
    {
        Tell(
            ServerTime.Now < group.BeginningAt
                ? group.BeginningAt.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture) + "から解放"
                : "開催期間が終了しました"
        );
        return TransitionResult.Failed;
    }

    /// <summary>Tells the player which quest has to be cleared first, if any.</summary>
    bool IsReleased(string questCode)
    {
        // An empty code means that nothing is required.
        if (questCode.Length == 0 || _questModel.IsCleared(questCode))
            return true;
        // If the master isn't found, the titles are left out and the rest of the message is still
        // shown.
        var quest = _questMasterModel.GetQuestMaster(questCode);
        Tell($"{_questMasterModel.GetQuestCategoryMasterByGroupCode(quest?.QuestGroupCode ?? "")?.Title}{quest?.Title}をクリアで解放");
        return false;
    }

    TransitionResult GoToTower(string towerCode)
    {
        // Applies to the overview of towers as well as to a single one.
        if (!IsReleased(_applicationConfigModel.Config.TowerReleaseRequiredQuestCode))
            return TransitionResult.Failed;
        if (towerCode.Length == 0)
            return Go(SceneCodes.Tower);
        // Searches only the open towers, so a closed tower and an unknown code get the same
        // message.
        if (_towerModel.GetOpenTowers().FirstOrDefault(tower => tower.TowerCode == towerCode)?.Master is not { } tower)
        {
            Tell("この塔は現在解放されていません");
            return TransitionResult.Failed;
        }
        // A tower in the list may still be closed today; days then names its weekdays in the
        // message.
        var (isOpen, days) = _towerModel.OpeningOf(tower);
        if (isOpen)
            return Go(SceneCodes.TowerDetail, towerCode);
        Tell($"この塔は{days}曜日に解放されます");
        return TransitionResult.Failed;
    }
}
