using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Checks whether the player may enter a quest group, and what is missing if not.</summary>
partial class QuestModel
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    /// <summary>Whether content that depends on a quest is unlocked. An empty code means that it depends on none.</summary>
    public bool IsReleasedBy(string releaseQuestCode) => releaseQuestCode.Length == 0 || IsCleared(releaseQuestCode);

    /// <summary>The player's current stage in an adventure: the last one with a quest that has a record, or else the first.</summary>
    public QuestGroupMaster? StageReached(IReadOnlyList<QuestGroupMaster> stages) =>
        stages.LastOrDefault(stage =>
            _questMasterModel.GetQuestMastersByGroupCode(stage.Code).Any(quest => GetQuestByCode(quest.Code) is not null)
        ) ?? stages.FirstOrDefault();

    /// <param name="isShowQuestCategory">Whether the message names the category of the quest that has to be cleared first.</param>
    public (bool Released, string Message) IsQuestGroupReleaseWithConditionMessage(
        QuestGroupMaster questGroupMaster,
        bool isShowQuestCategory
    )
    {
        var period = CheckQuestGroupPeriod(questGroupMaster);
        if (!period.Released)
            return period;
        var condition = CheckQuestGroupReleaseCondition(questGroupMaster);
        return condition.Released ? CheckQuestGroupReleaseQuest(questGroupMaster, isShowQuestCategory) : condition;
    }

    public (bool Released, string Message) CheckQuestGroupPeriod(QuestGroupMaster questGroupMaster)
    {
        if (questGroupMaster.IsOpen)
            return (true, "");
        var beginning = questGroupMaster.BeginningAt;
        return (false, ServerTime.Now < beginning ? $"{beginning:yyyy'/'MM'/'dd HH':'mm}に解放" : "開催期間が終了しました");
    }

    /// <summary>Checks the items that the player has to own. The screen handles items that are spent to unlock the group.</summary>
    public (bool Released, string Message) CheckQuestGroupReleaseCondition(QuestGroupMaster questGroupMaster)
    {
        const int held = (int)QuestGroupReleaseConditionMaster.CONDITION_KIND.NoItemConsumption;
        var missing = (_questMasterModel.GetQuestGroupReleaseConditionMastersByGroupCode(questGroupMaster.Code) ?? [])
            .Where(row => row.Kind == held)
            .Select(row => (Item: _itemModel.GetItemByCode(row.KindCode), Needed: row.KindValue))
            .Where(row => (row.Item?.Quantity ?? 0) < row.Needed)
            .Select(row => $"{row.Item?.ItemMaster?.Name}を{row.Needed}個収集")
            .ToArray();
        return missing.Length == 0 ? (true, "") : (false, string.Join("/", missing) + "で解放");
    }

    public (bool Released, string Message) CheckQuestGroupReleaseQuest(QuestGroupMaster questGroupMaster, bool isShowQuestCategory)
    {
        var code = questGroupMaster.ReleaseQuestCode;
        if (IsReleasedBy(code))
            return (true, "");
        var quest = _questMasterModel.GetQuestMaster(code);
        if (!isShowQuestCategory)
            return (false, quest?.Title + "クリアで解放");
        var group = _questMasterModel.GetQuestGroupMaster(quest?.QuestGroupCode);
        var category = _questMasterModel.GetQuestCategoryMaster(group?.CategoryCode);
        return (false, category?.Title + quest?.Title + "をクリアで解放");
    }
}
