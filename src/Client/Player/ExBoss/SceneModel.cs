using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.EXBossQuest;

/// <summary>
/// The state of the EX boss screen: chapters, their stages of difficulty, the stage being unlocked, and the player's emblem.
/// </summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestStageMasterModel _questStageMasterModel;

    [Inject]
    readonly QuestStageRewardModel _questStageRewardModel;

    [Inject]
    readonly UnitPreviewModel _unitPreviewModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly QuestLastSelectModel _questLastSelectModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    string _currentEmblemCode = "";
    QuestStageMaster? _nextStageMaster;

    /// <summary>Stages that the same box unlocks, and whose turn hasn't come yet.</summary>
    Queue<QuestStageMaster> _waitingStageMasters = [];

    /// <summary>Sent with the stage to show when another chapter has been selected, or with null to only redraw the list.</summary>
    public Signal<QuestStageMaster?> SelectGroupCommand { get; } = new();

    /// <summary>Sent with the stage whose lock has to break, then with null when that is over.</summary>
    public Signal<QuestStageMaster?> ReleaseStageCommand { get; } = new();

    /// <summary>Sends whether a new emblem is being presented.</summary>
    public Signal<bool> RankUpCommand { get; } = new();

    /// <summary>The chapters by category code, in the order of the tabs.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<QuestGroupMaster>> TargetGroupMasterDic { get; private set; } =
        new Dictionary<string, IReadOnlyList<QuestGroupMaster>>();

    public string SelectGroupCode { get; private set; } = "";
    public QuestGroupMaster? QuestGroupMaster { get; private set; }
    public IReadOnlyList<QuestStageMaster> TargetStageMasters { get; private set; } = [];
    public string SelectStageCode { get; private set; } = "";
    public QuestStageMaster? QuestStageMaster { get; private set; }
    public IReadOnlyList<QuestMaster> TargetQuestMasters { get; private set; } = [];
    public QuestMaster? LastSelectQuestMaster { get; set; }

    /// <summary>The stage that the screen opens with.</summary>
    public QuestStageMaster? LastSelectQuestStageMaster { get; private set; }

    /// <summary>The quest cleared for the first time in the last battle; empty for none.</summary>
    public string ClearedQuestCode { get; private set; } = "";

    /// <summary>Whether the stage's background is still being loaded.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Whether the selected chapter's difficulties are unfolded.</summary>
    public bool IsPullDowned { get; set; }

    public QuestGroupMaster? LastSelectQuestGroupMaster =>
        (LastSelectQuestMaster?.QuestGroupCode ?? LastSelectQuestStageMaster?.QuestGroupCode) is { } code
            ? _questMasterModel.GetQuestGroupMaster(code)
            : QuestGroupMaster;

    /// <summary>The templates that the screen can't open without: the chapter's map and the stage's background.</summary>
    public IReadOnlyList<string> AssetPaths =>
        [
            .. new[] { QuestGroupMaster?.MapAssetName, LastSelectQuestStageMaster?.BackGroundAssetName }
                .Where(static name => !string.IsNullOrEmpty(name))
                .Select(static name => name + AssetSuffix.Template),
        ];

    /// <summary>The opening story of the chapter on the map, whichever is selected in the list. Empty for none.</summary>
    public string StoryCode =>
        _storyMasterModel.GetConditionMasterByKindCode(LastSelectQuestStageMaster?.QuestGroupCode) is [var story, ..]
            ? story.StoryCode
            : "";

    /// <summary>The chapter that a newcomer sees; null if none is open.</summary>
    public QuestGroupMaster? FirstOpenGroupMaster =>
        _questMasterModel.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.BossRevival) is [var category, ..]
            ? _questMasterModel.GetQuestGroupMastersByCategoryCode(category.Code).FirstOrDefault(static group => group.IsOpen)
            : null;

    public IReadOnlyList<EmblemMaster> EmblemMasters => _playerMasterModel.EmblemMasters;
    public string? CurrentEmblemAssetName => GetEmblemAssetName(_currentEmblemCode);
    public string? NextEmblemAssetName => GetEmblemAssetName(_profileModel.Profile.NextEmblemCode);
    public int EmblemPoint => _profileModel.Profile.EmblemPoint;
    public bool IsChangeEmblem => _profileModel.Profile.NextEmblemCode is not ("" or EmblemPointDTO.EmptyEmblemCode);

    public Action BackButtonAction =>
        () =>
        {
            LastSelectQuestMaster = _questMasterModel.GetQuestMaster(_questLastSelectModel.LastSelectQuestCode);
            (SelectGroupCode, SelectStageCode) = ("", "");
        };

    /// <param name="questStageMaster">Null for the chapter's first.</param>
    public void SetMaster(QuestGroupMaster questGroupMaster, QuestStageMaster? questStageMaster, QuestMaster? questMaster)
    {
        _unitPreviewModel.SetPreviewSDAssetName(questGroupMaster.HaveCampaignSD ? questGroupMaster.CampaignSDAssetName : "");
        _unitPreviewModel.SetIsAdventure(false);
        QuestGroupMaster = questGroupMaster;
        LastSelectQuestStageMaster = questStageMaster ?? StagesOf(questGroupMaster.Code).FirstOrDefault();
        LastSelectQuestMaster = questMaster;
        IsLoading = true;
    }

    /// <summary>Selects what the screen opens with: the given stage, else the last selected boss, else the first open chapter.</summary>
    public void Enter(string stageCode)
    {
        var stage = stageCode.Length > 0 ? _questStageMasterModel.GetQuestStageMaster(stageCode) : null;
        var quest = stage is null ? LastSelectedBoss() : null;
        if (quest is not null)
            stage = _questStageMasterModel.GetQuestStageMasterByQuestCode(quest.Code);
        if ((stage is null ? FirstOpenGroupMaster : _questMasterModel.GetQuestGroupMaster(stage.QuestGroupCode)) is { } group)
            SetMaster(group, stage, quest);
    }

    public void Initialize(IReadOnlyDictionary<string, IReadOnlyList<QuestGroupMaster>> groupMasterDic)
    {
        TargetGroupMasterDic = groupMasterDic;
        (_nextStageMaster, _waitingStageMasters) = (null, []);
        _currentEmblemCode = _profileModel.Profile.EmblemCode;
        Select(LastSelectQuestStageMaster?.QuestGroupCode ?? "", LastSelectQuestStageMaster?.Code ?? "");
    }

    /// <summary>Selects a chapter. A tap on the selected one folds or unfolds its difficulties.</summary>
    public void SetSelectGroupCode(string code)
    {
        var isSame = code == SelectGroupCode;
        IsPullDowned = !isSame || !IsPullDowned;
        if (!isSame)
            Select(code, StagesOf(code).FirstOrDefault()?.Code ?? "");
        SelectGroupCommand.Send(isSame ? null : QuestStageMaster);
    }

    public void SetSelectStageCode(string code)
    {
        if (code != SelectStageCode && _questStageMasterModel.GetQuestStageMaster(code) is { } stage)
            Select(stage.QuestGroupCode, code);
    }

    public void SetIsLoading(bool isLoading) => IsLoading = isLoading;

    public void SetClearedQuestCode(string code) => ClearedQuestCode = code;

    // --- unlocking stages

    /// <summary>Unlocks the stages that this one's box opens, one by one. Each ends with <see cref="FinishReleaseStage"/>.</summary>
    public async Task ReleaseNextStage(string questStageCode)
    {
        var groupCode = _questStageMasterModel.GetQuestStageMaster(questStageCode)?.QuestGroupCode;
        _waitingStageMasters = new(StagesOf(groupCode).Where(stage => stage.ReleaseQuestStageCode == questStageCode));
        if (_waitingStageMasters.Count == 0)
        {
            SelectGroupCommand.Send(null);
            return;
        }
        SetSelectStageCode(questStageCode);
        while (_waitingStageMasters.TryDequeue(out var stage))
        {
            _nextStageMaster = stage;
            ReleaseStageCommand.Send(stage);
            await Wait.Until(() => _nextStageMaster is null);
        }
    }

    public void FinishReleaseStage()
    {
        _nextStageMaster = null;
        ReleaseStageCommand.Send(null);
    }

    public bool IsQuestStageCleared(QuestStageMaster questStageMaster) =>
        _questStageRewardModel.AlreadyQuestStageRewardReceived(questStageMaster.Code);

    /// <summary>Whether the stage is unlocked. Stays false until the player has seen its lock break.</summary>
    public bool IsReleaseQuestStageCleared(QuestStageMaster questStageMaster) =>
        questStageMaster.ReleaseQuestStageCode.Length == 0
        || (
            questStageMaster != _nextStageMaster
            && !_waitingStageMasters.Contains(questStageMaster)
            && _questStageRewardModel.AlreadyQuestStageRewardReceived(questStageMaster.ReleaseQuestStageCode)
        );

    // --- emblems

    public string? GetEmblemAssetName(string emblemCode) =>
        emblemCode.Length == 0 ? null : _profileModel.GetEmblemAssetNameByCode(emblemCode);

    public void SetNewEmblemItemCode() =>
        _currentEmblemCode = IsChangeEmblem ? _profileModel.Profile.NextEmblemCode : _profileModel.Profile.EmblemCode;

    public Task UpdateEmblem() => _profileModel.UpdateEmblem(_currentEmblemCode);

    IReadOnlyList<QuestStageMaster> StagesOf(string? groupCode) => _questStageMasterModel.GetQuestStageMastersByQuestGroupCode(groupCode);

    QuestMaster? LastSelectedBoss() =>
        _questLastSelectModel.LastSelectQuestCode is { Length: > 0 } code
        && _questMasterModel.GetQuestMaster(code) is { } quest
        && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode)?.Category == QuestEnum.CATEGORY.BossRevival
            ? quest
            : null;

    void Select(string groupCode, string stageCode)
    {
        (SelectGroupCode, SelectStageCode) = (groupCode, stageCode);
        TargetStageMasters = [.. StagesOf(groupCode).OrderBy(static stage => stage.SortOrder)];
        TargetQuestMasters =
        [
            .. (_questStageMasterModel.GetQuestStageContentMasters(stageCode) ?? [])
                .Select(content => _questMasterModel.GetQuestMaster(content.QuestCode))
                .OfType<QuestMaster>()
                .OrderBy(static quest => quest.ID),
        ];
        QuestGroupMaster = TargetGroupMasterDic.Values.SelectMany(static groups => groups).FirstOrDefault(group => group.Code == groupCode);
        QuestStageMaster = TargetStageMasters.FirstOrDefault(stage => stage.Code == stageCode);
    }

    /// <summary>Going back leads to the chapter on the map, whichever is selected in the list.</summary>
    PrevSceneRequiredData IBackData.Record() =>
        new(LastSelectQuestMaster) { QuestGroupMaster = LastSelectQuestGroupMaster, QuestStageMaster = LastSelectQuestStageMaster };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.QuestGroupMaster is not { } group)
            return false;
        SetMaster(group, data.QuestStageMaster, data.QuestMaster);
        return true;
    }
}
