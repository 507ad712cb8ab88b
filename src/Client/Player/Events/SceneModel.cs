using Tarvo.Model.Master;
using Tarvo.Shared;
using ContentKind = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Model.EventMap;

/// <summary>
/// The event that the player is in, on any of its screens. An adventure has stages that open day by day; other events may have a quest map
/// with chapters. A screen that leads to an event sets it first.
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

    /// <summary>The group whose quest list opens on arrival; empty for none. The map uses it once.</summary>
    public string OpenQuestGroupCode { get; private set; } = "";

    /// <summary>The same for adventures.</summary>
    public string OpenScenarioQuestGroupCode { get; private set; } = "";
    public EventSectionMaster? EventSectionMasterAtSetData { get; private set; }

    /// <summary>Whether the map is still being built. The screen change waits for it.</summary>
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

    /// <summary>Whether the event can no longer be played, even if its results can still be viewed.</summary>
    public bool IsFinished => GetCurrentEventSectionMaster is not { IsChallenge: true };

    /// <summary>Whether the playable period in which the player entered the event has ended. Also true if there was none.</summary>
    public bool HasExpired => EventSectionMasterAtSetData is null or { IsChallenge: true, IsOpen: false };

    /// <summary>The template for the event's screen: the map of the current group, or else the section's own artwork.</summary>
    public IReadOnlyList<string> MapAssetPaths =>
        (IsAdventure || HasQuestMap ? _mainQuestSceneModel.EventQuestGroupMaster?.MapAssetName : GetCurrentEventSectionMaster?.TopAssetName)
            is { Length: > 0 } name
            ? [name + AssetSuffix.Template]
            : [];

    /// <summary>How many of an adventure's stages are open: the first from the start, and another after each daily reset.</summary>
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

    /// <summary>The current stage's position, counted from 1; 0 if it isn't one of the event's.</summary>
    public int StageNumber =>
        AdventureQuestGroupMasters.ToList().FindIndex(stage => stage.Code == CurrentAdventureQuestGroupMaster?.Code) + 1;

    /// <summary>The current stage's last quest. Special quests are off the main path and don't count.</summary>
    public QuestMaster? FinalQuestMaster =>
        _questMasterModel.GetQuestMastersByGroupCode(CurrentAdventureQuestGroupMaster?.Code).LastOrDefault(static quest => !quest.IsSP);

    /// <param name="isRefresh">Whether to forget which quest lists were to open.</param>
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

    /// <summary>Loads the event's data. Never throws: the player is told elsewhere, and the screen shows what is known.</summary>
    /// <param name="reset">Whether the event's points replace all others.</param>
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
        // When an event is repeated, its later chapters are closed again.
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
