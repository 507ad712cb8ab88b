namespace Tarvo.Model;

/// <summary>The player's progress on quests: one record for each that has been opened.</summary>
public sealed partial class QuestModel : BaseModel
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    [Inject]
    readonly RewardModel _rewardModel;

    readonly ReactiveProperty<string> _onUpdateQuestCode = new("");
    readonly Signal _serverChanged = new();
    List<QuestDTO> _quests = [];
    IReadOnlyList<QuestDTO> _beforeUpdateQuests = [];

    public IReadOnlyList<QuestDTO> Quests => _quests;

    /// <summary>Sends the code of each changed quest while a response is merged, then an empty text.</summary>
    public Observable<string> OnUpdateQuestCodeObservable => _onUpdateQuestCode;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetQuestsAtLogin(IReadOnlyList<QuestDTO> quests) => _quests = [.. quests];

    public QuestDTO? GetQuestByCode(string code) => _quests.Find(quest => quest.QuestCode == code);

    public bool IsCleared(string code) => GetQuestByCode(code) is { TotalClearCount: > 0 };

    /// <summary>Whether the quest has been cleared exactly once. Only the first victory unlocks anything.</summary>
    public bool IsClearedOnce(string code) => GetQuestByCode(code) is { TotalClearCount: 1 };

    /// <summary>The quest's record before the last merge, so that a result can show what is new.</summary>
    public QuestDTO? GetBeforeUpdateQuestByCode(string code) => _beforeUpdateQuests.FirstOrDefault(quest => quest.QuestCode == code);

    /// <summary>Whether all of the quests have been opened.</summary>
    public bool IsSelectQuestsAllCleared(IReadOnlyList<string> questCodes)
    {
        var known = _quests.Select(quest => quest.QuestCode).ToHashSet();
        return questCodes.All(known.Contains);
    }

    public async Task GetQuests() => SetQuestsAtLogin(await new QuestProxy(this).GetQuests());

    public void UpdateQuests(IReadOnlyList<QuestDTO> quests)
    {
        _beforeUpdateQuests = _quests.DeepCopy();
        foreach (var quest in quests)
        {
            if (!_quests.ReplaceOrAdd(quest, known => known.QuestCode))
                continue;
            _onUpdateQuestCode.Value = quest.QuestCode;
        }
        _onUpdateQuestCode.Value = "";
        _serverChanged.Send();
    }

    /// <summary>Claims the rewards of a cleared quest without a battle.</summary>
    public async Task<BattleFinishDTO> QuestSkip(int count, string quest_code)
    {
        var category = _missionModel.GetActiveSealMissionCategoryMaster()?.Code ?? "";
        var answer = await new QuestProxy(this).QuestSkip(count, quest_code, category);
        var changed = answer.ResponseData;
        changed.SetPrevUnitData(_rewardModel.ReceiveReturnPrevUnits(changed));
        _questRevisedStatusModel.UpdateQuestRevisedStatus(changed.QuestRevisedStatuses);
        UpdateQuests(changed.Quests);
        _notificationModel.SetMissionRewardReceivableCount(answer.MissionRewardReceivableCount);
        _rewardModel.SetMasters(changed.QuestResults.SelectMany(result => result.Drops));
        _rewardModel.SetMasters(changed.PerkPointExchangeResult);
        return answer;
    }

    /// <summary>Opens a quest for items or gems.</summary>
    /// <returns>False if the server refused. The player has been told why.</returns>
    public async Task<bool> ReleaseQuest(string questCode, bool cancelAutoHideLoadingFlag)
    {
        if (await new QuestProxy(this).ReleaseQuest(questCode, cancelAutoHideLoadingFlag) is not { } answer)
            return false;
        UpdateQuests(answer.Quests);
        _itemModel.UpdateItems(answer.Items);
        PlayerData.UpdateGem(answer.Gem);
        _serverChanged.Send();
        return true;
    }

    /// <summary>The parties with which other players have cleared the quest.</summary>
    public async Task<IReadOnlyList<QuestClearParty>> GetClearParties(string questCode) =>
        (await new QuestProxy(this).ClearParties(questCode)).ClearParties;
}
