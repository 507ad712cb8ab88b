using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Condition = Tarvo.Data.Master.QuestReleaseConditionMaster.CONDITION_KIND;

namespace Tarvo.Presenter;

/// <summary>The units' bond quests. Clearing a unit's quest opens its bond; it can be played again afterwards.</summary>
public sealed class BondQuests
{
    /// <param name="Record">Null until the quest has been opened for the player.</param>
    public sealed record Quest(QuestMaster Master, QuestDTO? Record)
    {
        public bool IsClear => Record is { TotalClearCount: > 0 };
    }

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestDetailDialogModel _questDetailDialogModel;

    [Inject]
    readonly QuestStarter _questStarter;

    public Quest? Of(UnitDTO unit) =>
        _questMasterModel.GetQuestMastersByGroupCode(unit.BondMaster?.QuestGroupCode).FirstOrDefault() is { } master
            ? new(master, _questModel.GetQuestByCode(master.Code))
            : null;

    /// <returns>What has to be done first; null for an open quest.</returns>
    public string? GetReleaseConditionText(Quest quest)
    {
        var before = quest.Master.ReleaseQuestCode;
        if (before.Length > 0 && !_questModel.IsCleared(before) && _questMasterModel.GetQuestMaster(before) is { } release)
            return $"{_questMasterModel.GetQuestGroupMaster(release.QuestGroupCode)?.Title}/{release.Title}をクリアで解放";
        var conditions = _questMasterModel.GetQuestReleaseConditionMastersByCodes(quest.Master.ReleaseConditionCodes);
        return conditions.All(condition => CheckReleaseCondition(quest.Record, condition)) ? null : "まだ解放されていません";
    }

    /// <summary>Conditions about items have been met once the player has a record of the quest.</summary>
    static bool CheckReleaseCondition(QuestDTO? quest, QuestReleaseConditionMaster releaseMaster) =>
        quest is not null || (Condition)releaseMaster.Kind is not (Condition.ITEM or Condition.NoItemConsumption);

    public QuestDetailDialogModel DetailDialogOf(Quest quest)
    {
        _questDetailDialogModel.SetQuest(quest.Record);
        _questDetailDialogModel.SetQuestMaster(quest.Master, isBossQuest: true);
        return _questDetailDialogModel;
    }

    /// <summary>Opens the party screen for the quest.</summary>
    public void Start(Quest quest, SceneManager scenes) =>
        _questStarter.Start(scenes, quest.Master, quest.Record, SceneCodes.UnitList).Forget();
}
