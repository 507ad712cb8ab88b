using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using ContentKind = Tarvo.Data.Master.EventContentsMaster.KIND;
using EventKind = Tarvo.Data.Master.EventMaster.EVENT_TYPE;

namespace Tarvo.Shared;

/// <summary>The only way into an event: finds the event's screen, prepares that screen's models and opens it.</summary>
public sealed class EventEntranceModel
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly SystemVoiceModel _systemVoiceModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly Model.EventMap.SceneModel _eventMapSceneModel;

    [Inject]
    readonly Model.DamageRanking.SceneModel _damageRankingSceneModel;

    [Inject]
    readonly Model.AllOutBattleChallenge.SceneModel _allOutBattleSceneModel;

    [Inject]
    readonly Model.Tournament.SceneModel _tournamentSceneModel;

    /// <summary>Whether the event can be played or viewed now.</summary>
    public bool IsOpen(EventMaster eventMaster) =>
        _eventMasterModel.GetEventSectionMastersByEventCode(eventMaster.Code)?.Any(static section => section.IsOpen) == true;

    /// <summary>Some events replace the button's click with a voice. Waits until it has ended, and blocks taps meanwhile.</summary>
    public async Task Greet(EventMaster eventMaster, Action<AudioClip> setNextClick, CancellationToken cancellation)
    {
        if (_systemVoiceModel.GetEventButtonVoiceClip(eventMaster.Code) is not { } clip)
            return;
        setNextClick(clip);
        using var hold = ScreenHolds.Current.Screen(cancellation);
        await Wait.Delay((int)(clip.Length * 1000) + 100, token: cancellation);
    }

    /// <param name="showsTips">Whether the event's tips are shown before a screen; by default for maps and damage challenges.</param>
    /// <exception cref="ConnectionErrorException">An all-out battle couldn't be loaded. The player stays on the screen.</exception>
    public Task Open(SceneManager scenes, EventMaster eventMaster, Func<SceneCodes, bool>? showsTips = null) =>
        Lead(scenes, eventMaster, Prepare, showsTips);

    /// <summary>Opens the event that a quest group belongs to, and the group there. Does nothing if it belongs to no event.</summary>
    public Task OpenAt(SceneManager scenes, QuestGroupMaster group) =>
        ContentOf(group) is { } content && _eventMasterModel.GetEventMaster(content.EventCode) is { } eventMaster
            ? Lead(scenes, eventMaster, _ => Task.FromResult(PrepareAt(group, content)), showsTips: static _ => false)
            : Task.CompletedTask;

    /// <summary>Records the current screen first: it may be another event's, whose models are about to change.</summary>
    async Task Lead(
        SceneManager scenes,
        EventMaster eventMaster,
        Func<EventMaster, Task<SceneCodes>> prepare,
        Func<SceneCodes, bool>? showsTips
    )
    {
        if (!scenes.CustomTimingAddPrevSceneRequiredData())
            return;
        using var hold = ScreenHolds.Current.Screen();
        _eventMapSceneModel.SetEventSceneData(eventMaster, isRefresh: true);
        var screen = await prepare(eventMaster);
        var hasTips = showsTips?.Invoke(screen) ?? screen is SceneCodes.EventMap or SceneCodes.DamageRanking;
        scenes
            .LoadScene(
                screen,
                assetPaths: screen == SceneCodes.EventMap ? _eventMapSceneModel.MapAssetPaths : null,
                sceneValue: hasTips ? eventMaster.Code : "",
                customAddHistory: true
            )
            .Forget();
    }

    async Task<SceneCodes> Prepare(EventMaster eventMaster)
    {
        if (eventMaster.Kind == EventKind.allOutBattle)
        {
            await _allOutBattleSceneModel.LoadAllOutBattle(eventMaster.Code);
            return SceneCodes.AllOutBattleChallenge;
        }
        if (eventMaster.Kind == EventKind.tournament)
        {
            _tournamentSceneModel.SetData(eventMaster.Code);
            return SceneCodes.Tournament;
        }
        return PrepareGroup(
            eventMaster.Kind switch
            {
                EventKind.adventure => _eventMapSceneModel.CurrentAdventureQuestGroupMaster,
                EventKind.layerMap => _eventMapSceneModel.FirstSelectQuestGroupMaster,
                _ => GroupWithoutPlace(),
            }
        );
    }

    SceneCodes PrepareGroup(QuestGroupMaster? group)
    {
        if (group is not null && _questMasterModel.GetQuestMastersByGroupCode(group.Code) is [{ IsDamageRanking: true } quest, ..])
        {
            _damageRankingSceneModel.SetData(quest.Code);
            return SceneCodes.DamageRanking;
        }
        _mainQuestSceneModel.SetMaster(group, isEventMap: true, openQuestGroup: false);
        return SceneCodes.EventMap;
    }

    SceneCodes PrepareAt(QuestGroupMaster group, EventContentsMaster content)
    {
        _eventMapSceneModel.SetOpenQuestGroupCode(group.Code);
        if (!_eventMapSceneModel.HasQuestMap)
            return PrepareGroup(
                _eventMapSceneModel.IsAdventure ? _eventMapSceneModel.CurrentAdventureQuestGroupMaster : GroupWithoutPlace()
            );
        // A group that is only a list has no map of its own. It opens over the map that it is on.
        if (content.Kind == (int)ContentKind.Quest)
            return PrepareGroup(
                _eventMapSceneModel.EventMapQuestGroupMasters.FirstOrDefault(map =>
                    map.MapAssetName == group.MapAssetName && !map.IsExcludeGroupList
                ) ?? _eventMapSceneModel.FirstSelectQuestGroupMaster
            );
        ChooseMapOf(group, isEventMap: true);
        return SceneCodes.EventMap;
    }

    /// <summary>Prepares the map on which a group is played. A group that is only a sign on another map opens as a list over it.</summary>
    /// <returns>The group whose map it is.</returns>
    public QuestGroupMaster ChooseMapOf(QuestGroupMaster group, bool isEventMap)
    {
        var sign = group.IsExcludeGroupList
            ? _questMasterModel
                .GetQuestMapContentMastersByKindCode(group.Code)
                ?.FirstOrDefault(static row => row.Kind == (int)QuestMapContentsMaster.KIND.QuestList)
            : null;
        var map = sign is null ? group : _questMasterModel.GetQuestGroupMaster(sign.QuestGroupCode) ?? group;
        _mainQuestSceneModel.SetMaster(map, isEventMap, openQuestGroup: false);
        if (sign is not null)
            _mainQuestSceneModel.SetOpenQuestGroupCode(group.Code);
        return map;
    }

    /// <summary>Returns the quests that the event itself is about: those without an object on its screen.</summary>
    QuestGroupMaster? GroupWithoutPlace() =>
        _eventMapSceneModel.GetEventContentsMasters.FirstOrDefault(static row => row is { Kind: (int)ContentKind.Quest, MapObjectName: "" })
            is { } content
            ? _questMasterModel.GetQuestGroupMaster(content.KindCode)
            : null;

    /// <summary>An event refers to a group either directly or by the group's category.</summary>
    EventContentsMaster? ContentOf(QuestGroupMaster group) =>
        _eventMasterModel.GetEventContentsMasterByKindCode(group.Code)
        ?? _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(static section => section.IsChallenge)
            .SelectMany(section => _eventMasterModel.GetEventContentsMastersByEventCode(section.EventCode) ?? [])
            .FirstOrDefault(row =>
                (ContentKind)row.Kind is ContentKind.MapEventQuestCategory or ContentKind.QuestCategory
                && row.KindCode == group.CategoryCode
            );
}
