using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.EXBossQuest;

/// <summary>
/// The screen of the strongest bosses: chapters, their stages of difficulty, the stage that is being opened, and the player's emblem.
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

    /// <summary>Stages of the same box whose turn has not come yet.</summary>
    Queue<QuestStageMaster> _waitingStageMasters = [];

    /// <summary>Another chapter was chosen and shows this stage; without one, the list only has to be drawn again.</summary>
    public Signal<QuestStageMaster?> SelectGroupCommand { get; } = new();

    /// <summary>The lock of this stage is to be broken; without one, that is over.</summary>
    public Signal<QuestStageMaster?> ReleaseStageCommand { get; } = new();

    /// <summary>Whether a new emblem is being presented.</summary>
    public Signal<bool> RankUpCommand { get; } = new();

    /// <summary>The chapters by the codes of their categories, in the order of the tabs.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<QuestGroupMaster>> TargetGroupMasterDic { get; private set; } =
        new Dictionary<string, IReadOnlyList<QuestGroupMaster>>();

    public string SelectGroupCode { get; private set; } = "";
    public QuestGroupMaster? QuestGroupMaster { get; private set; }
    public IReadOnlyList<QuestStageMaster> TargetStageMasters { get; private set; } = [];
    public string SelectStageCode { get; private set; } = "";
    public QuestStageMaster? QuestStageMaster { get; private set; }
    public IReadOnlyList<QuestMaster> TargetQuestMasters { get; private set; } = [];
    public QuestMaster? LastSelectQuestMaster { get; set; }

    /// <summary>The stage that the screen shows when it is built.</summary>
    public QuestStageMaster? LastSelectQuestStageMaster { get; private set; }

    /// <summary>The quest that the last battle won for the first time; empty for none.</summary>
    public string ClearedQuestCode { get; private set; } = "";

    /// <summary>Until the stage's background is there.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>The difficulties of the selected chapter are shown.</summary>
    public bool IsPullDowned { get; set; }

    public QuestGroupMaster? LastSelectQuestGroupMaster =>
        (LastSelectQuestMaster?.QuestGroupCode ?? LastSelectQuestStageMaster?.QuestGroupCode) is { } code
            ? _questMasterModel.GetQuestGroupMaster(code)
            : QuestGroupMaster;

    /// <summary>The chapter's map and the stage's background, which the screen can't be without.</summary>
    public IReadOnlyList<string> AssetPaths =>
        [
            .. new[] { QuestGroupMaster?.MapAssetName, LastSelectQuestStageMaster?.BackGroundAssetName }
                .Where(static name => !string.IsNullOrEmpty(name))
                .Select(static name => name + AssetSuffix.Template),
        ];

    /// <summary>The opening story of the chapter on the map, whichever is selected in the list; empty for none.</summary>
    public string StoryCode =>
        _storyMasterModel.GetConditionMasterByKindCode(LastSelectQuestStageMaster?.QuestGroupCode) is [var story, ..]
            ? story.StoryCode
            : "";

    /// <summary>The chapter that a newcomer sees; null while there is nothing to play.</summary>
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

    /// <summary>Chooses what the screen opens on: the stage named, else the boss selected last, else the first chapter that is open.</summary>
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

    /// <summary>A tap on the chapter that is selected already folds its difficulties in or out.</summary>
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

    // --- stages open each other

    /// <summary>Opens, one after the other, the stages that waited for this one's box. Each ends with <see cref="FinishReleaseStage"/>.</summary>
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

    /// <summary>Stages that are being opened count as locked, so that each lock can break before the player's eyes.</summary>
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

    /// <summary>The way back leads to the chapter on the map, whichever is selected in the list.</summary>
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
