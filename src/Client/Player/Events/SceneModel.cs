using Tarvo.Model.Master;
using Tarvo.Shared;
using ContentKind = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Model.EventMap;

/// <summary>
/// The event that the player is in, whatever its screen. An adventure has stages that open day by day; other events may have the chapters
/// of a quest map. A screen that leads to an event sets it first.
/// </summary>
public sealed class SceneModel : BaseModel, IBackData
{
    const string RestMotion = "wait_R";

    [Inject]
    readonly NotificationModel _notificationModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    public UnitPreviewModel UnitPreviewModel { get; private set; }

    public EventMaster? EventMaster { get; private set; }

    /// <summary>Empty without an event.</summary>
    public string EventCode => EventMaster?.Code ?? "";

    /// <summary>The group whose list of quests opens on arrival; empty for none. The map takes it once.</summary>
    public string OpenQuestGroupCode { get; private set; } = "";

    /// <summary>The same for adventures.</summary>
    public string OpenScenarioQuestGroupCode { get; private set; } = "";
    public EventSectionMaster? EventSectionMasterAtSetData { get; private set; }

    /// <summary>The map is being built; the change of screens waits for it.</summary>
    public bool IsLoading { get; private set; }

    public bool IsAdventure => EventMaster?.Kind == EventMaster.EVENT_TYPE.adventure;
    public EventContentsMaster? AdventureEventContentsMaster { get; private set; }
    public IReadOnlyList<QuestGroupMaster> AdventureQuestGroupMasters { get; private set; } = [];
    public QuestGroupMaster? CurrentAdventureQuestGroupMaster { get; set; }
    public bool IsAdventureFirstStage => StageNumber == 1;

    public bool HasQuestMap => QuestCategoryEventContentsMaster is not null;
    public EventContentsMaster? QuestCategoryEventContentsMaster { get; private set; }
    public IReadOnlyList<QuestGroupMaster> EventMapQuestGroupMasters { get; private set; } = [];
    public QuestGroupMaster? FirstSelectQuestGroupMaster { get; private set; }

    public IReadOnlyList<EventSectionMaster> GetEventSectionMasters =>
        EventMaster is null ? [] : _eventMasterModel.GetEventSectionMastersByEventCode(EventCode) ?? [];
    public IReadOnlyList<EventContentsMaster> GetEventContentsMasters =>
        EventMaster is null ? [] : _eventMasterModel.GetEventContentsMastersByEventCode(EventCode) ?? [];
    public EventSectionMaster? GetCurrentEventSectionMaster => GetEventSectionMasters.FirstOrDefault(static section => section.IsOpen);
    public UnitPreviewModel.UnitMotionData? GetUnitMotionData => UnitPreviewModel.GetUnitMotionData;

    /// <summary>Nothing can be played any more, whether or not the results are still on show.</summary>
    public bool IsFinished => GetCurrentEventSectionMaster is not { IsChallenge: true };

    /// <summary>It could be played when the player came, and can't any more.</summary>
    public bool HasExpired => EventSectionMasterAtSetData is null or { IsChallenge: true, IsOpen: false };

    /// <summary>What the event's screen is built from: the map of the group that is shown, or else the section's own picture.</summary>
    public IReadOnlyList<string> MapAssetPaths =>
        (IsAdventure || HasQuestMap ? _mainQuestSceneModel.EventQuestGroupMaster?.MapAssetName : GetCurrentEventSectionMaster?.TopAssetName)
            is { Length: > 0 } name
            ? [name + AssetSuffix.Template]
            : [];

    /// <summary>The first stage of an adventure is open from the start; another one follows each time the day turns.</summary>
    public int ReleasedStageCount
    {
        get
        {
            if (GetEventSectionMasters.FirstOrDefault(static section => section is { IsChallenge: true, IsOpen: true }) is not { } running)
                return 0;
            var start = running.BeginningAtDateTime.Date + ApplicationConfig.Config.ResetTimeOfDay;
            return Math.Min(AdventureQuestGroupMasters.Count, (ServerTime.Now - start).Days + 1);
        }
    }

    /// <summary>Where the current stage stands among all, counted from 1; 0 when it isn't one of them.</summary>
    public int StageNumber =>
        AdventureQuestGroupMasters.ToList().FindIndex(stage => stage.Code == CurrentAdventureQuestGroupMaster?.Code) + 1;

    /// <summary>The quest that ends the current stage; special quests stand beside the way.</summary>
    public QuestMaster? FinalQuestMaster =>
        _questMasterModel.GetQuestMastersByGroupCode(CurrentAdventureQuestGroupMaster?.Code).LastOrDefault(static quest => !quest.IsSP);

    /// <param name="isRefresh">Forgets the lists of quests that were asked for.</param>
    public void SetEventSceneData(EventMaster? eventMaster, bool isRefresh)
    {
        EventMaster = eventMaster;
        if (isRefresh || eventMaster is null)
            (OpenQuestGroupCode, OpenScenarioQuestGroupCode) = ("", "");
        EventSectionMasterAtSetData = GetCurrentEventSectionMaster;
        (AdventureEventContentsMaster, QuestCategoryEventContentsMaster, FirstSelectQuestGroupMaster) = (null, null, null);
        if (IsAdventure)
            SetAdventureData();
        else if (eventMaster is not null)
            SetEventMapQuestData();
    }

    public void EndScene() => EventMaster = null;

    public void SetIsLoading(bool isLoading) => IsLoading = isLoading;

    public void SetOpenQuestGroupCode(string code) => OpenQuestGroupCode = code;

    public void SetOpenScenarioQuestGroupCode(string code) => OpenScenarioQuestGroupCode = code;

    public string GetAdventureSceneTitle() =>
        AdventureQuestGroupMasters.Count == 0
            ? ""
            : $"{EventMaster?.Name} {StageNumber} / {(ReleasedStageCount is > 0 and var released ? released : AdventureQuestGroupMasters.Count)}";

    public bool CheckClearedCurrentGroupFinalQuest() => FinalQuestMaster is { } quest && _questModel.IsCleared(quest.Code);

    public void SetPlayMotionData(string motionName, bool isLoop, string? afterMotionName = null) =>
        UnitPreviewModel.SetPlayMotionData(new(motionName, isLoop, string.IsNullOrEmpty(afterMotionName) ? RestMotion : afterMotionName));

    /// <summary>Never fails: the player is told by others, and the screen shows what is known.</summary>
    /// <param name="reset">The event's points take the place of all others.</param>
    public async Task GetEventTopData(bool reset, bool cancelAutoHideLoadingFlag)
    {
        try
        {
            var missions = _missionModel.GetActiveSealMissionCategoryMaster()?.Code ?? "";
            var top = await new EventProxy(this).GetEventTopData(EventCode, missions, cancelAutoHideLoadingFlag);
            _notificationModel.SetMissionRewardReceivableCount(top.MissionRewardReceivableCount);
            _questModel.UpdateQuests(top.Quests ?? []);
            _questRevisedStatusModel.UpdateQuestRevisedStatus(top.QuestRevisedStatuses);
            _contentsPointModel.SetContentsPoints(top.ContentsPoints, reset);
            _contentsPointModel.SetContentsPointRewards(top.ContentsPointRewards, reset);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            IsLoading = false;
        }
    }

    /// <summary>Has the server open the stage after the current one. The caller moves on to it.</summary>
    public async Task<bool> LiberationNextAdventureQuest()
    {
        if (
            CurrentAdventureQuestGroupMaster is not { } stage
            || await new EventProxy(this).LiberationNextQuest(stage.Code) is not { } answer
        )
            return false;
        _questGroupAchievementModel.UpdateQuestGroupAchievements(answer.QuestGroupAchievements);
        _questModel.UpdateQuests(answer.QuestDTOs);
        if (answer.Gem is { } gem)
            PlayerData.UpdateGem(gem);
        return true;
    }

    void SetAdventureData()
    {
        AdventureEventContentsMaster = _eventMasterModel.GetEventContentsMaster(EventCode, ContentKind.QuestCategory);
        AdventureQuestGroupMasters = _questMasterModel.GetQuestGroupMastersByCategoryCode(AdventureEventContentsMaster?.KindCode);
        if (AdventureQuestGroupMasters.Count == 0)
        {
            Log.Error("AdventureQuestGroupMasters is null or empty.");
            return;
        }
        CurrentAdventureQuestGroupMaster = _questModel.StageReached(AdventureQuestGroupMasters);
        SetPreview();
    }

    void SetEventMapQuestData()
    {
        QuestCategoryEventContentsMaster = _eventMasterModel.GetEventContentsMaster(
            EventCode,
            ContentKind.MapEventQuestCategory,
            ContentKind.QuestCategory
        );
        if (QuestCategoryEventContentsMaster is not { } content)
            return;
        EventMapQuestGroupMasters = _questMasterModel.GetQuestGroupMastersByCategoryCode(content.KindCode);
        if (EventMapQuestGroupMasters is not [var first, ..])
        {
            Log.Error("EventMapQuestGroupMasters is null or empty.");
            return;
        }
        var last = _eventOpenSaveModel.GetLastOpenQuestGroupCode(EventCode);
        // An event that has come round again has closed its later chapters.
        FirstSelectQuestGroupMaster = EventMapQuestGroupMasters.FirstOrDefault(
            group => group.Code == last && _questModel.IsQuestGroupReleaseWithConditionMessage(group, false).Released,
            first
        );
        SetPreview();
    }

    void SetPreview()
    {
        UnitPreviewModel.SetPreviewSDAssetName(EventMaster!.PreviewSDName);
        UnitPreviewModel.SetIsAdventure(IsAdventure);
    }

    PrevSceneRequiredData IBackData.Record() =>
        new()
        {
            QuestGroupMaster = _mainQuestSceneModel.EventQuestGroupMaster,
            EventMaster = EventMaster,
            EventSectionMaster = GetCurrentEventSectionMaster,
        };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.EventSectionMaster is not { IsOpen: true })
            return false;
        SetEventSceneData(data.EventMaster, isRefresh: false);
        _mainQuestSceneModel.SetMaster(data.QuestGroupMaster, isEventMap: true, openQuestGroup: true);
        return true;
    }
}
