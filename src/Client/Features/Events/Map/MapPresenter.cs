/*
 * Adds an event's signs, logo, timer and chapter menu to the map of quests it inherits. Initialize
 * first ties the signs to their rows through a dictionary keyed by MapObjectName; the quest list
 * and the lock animations later find their signs in it. The animations and the opening of a
 * requested list wait until the transition's curtain is gone. For adventures, it also calls on the
 * other part of the class.
 */
using Tarvo.Model;
using Tarvo.Presenter.MainQuest;
using Tarvo.View.EventMap;
using Kind = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Presenter.EventMap;

/// <summary>Connects the rows of an event to the signs on its map, and shows what the last victory has unlocked.</summary>
public sealed partial class MapPresenter(MapView view, MapParts quests, EventMapParts parts) : MainQuest.MapPresenter(view, quests)
{
    /// <summary>
    /// The same object that the base class gets, kept under its own type for the controls that only
    /// an event's map has.
    /// </summary>
    readonly MapView _view = view;

    [Inject]
    readonly EventMapModels _eventMapModels;

    Dictionary<string, ContentPresenter> _contentPresenterDic = [];

    public EventMapTransitionPresenter? TransitionMenu => parts.TransitionMenu;

    Model.EventMap.SceneModel EventMapSceneModel => _eventMapModels.EventMapSceneModel;
    IEnumerable<EventContentsMaster> RowsOnMap =>
        EventMapSceneModel.GetEventContentsMasters.Where(static row => row.MapObjectName.Length > 0);

    public override void Initialize(QuestGroupMaster? groupMaster, SceneObject? sdObject)
    {
        // Has to come before OpenQuestListDialog, which looks up its sign in the dictionary filled
        // here.
        SetContentsData();
        base.Initialize(groupMaster, sdObject);
        SetButtons(groupMaster);
        parts.Logo.Initialize();
        parts.Timer?.Initialize();
        OpenQuestListDialog().Forget();
        if (EventMapSceneModel.IsAdventure)
            SetUpStage();
        if (groupMaster is not null)
            TransitionMenu?.Initialize(groupMaster);
    }

    void SetContentsData()
    {
        // Signs of client-only kinds are left out, as they are not looked up by name. ToDictionary
        // throws on a repeated key, so the remaining names must be unique, which EventMapLayout
        // ensures for rows by DistinctBy.
        _contentPresenterDic = parts
            .Contents.Where(static content => !Enum.IsDefined((EventContentsMaster.CLIENT_ONLY_KIND)content.Kind))
            .ToDictionary(static content => content.MapObjectName);
        foreach (var row in RowsOnMap)
            if (_contentPresenterDic.TryGetValue(row.MapObjectName, out var content))
                content.SetContentsMaster(row);
            else
                Log.Error("Masterで設定されているContentsが存在しない " + row.MapObjectName);
        // Covers all recorded signs, including those kept out of the dictionary, and runs after
        // the rows are set so that Initialize can rely on them.
        foreach (var content in parts.Contents)
            content.Initialize(SceneModel.ClearedQuestCode);
    }

    /// <summary>Opens the list of quests that another screen has requested, after the unlocking animations.</summary>
    protected override async Task OpenQuestListDialog()
    {
        base.OpenQuestListDialog().Forget();
        var scene = EventMapSceneModel;
        if ((scene.IsAdventure ? scene.OpenScenarioQuestGroupCode : scene.OpenQuestGroupCode).Length == 0)
            return;
        // An empty ClearedQuestCode means that no victory is left to show, so the list doesn't
        // open over the unlocking animations.
        await Wait.Until(() => SceneModel.ClearedQuestCode.Length == 0 && _sceneManager.EndPreTransitionAnimation, Gone);
        // An adventure takes its first quest row, whatever its code. Other events need the row
        // with the requested code, which must also be a quest row if there is a map of quests;
        // without one, a row of any kind will do.
        var row = scene.GetEventContentsMasters.FirstOrDefault(row =>
            scene.IsAdventure
                ? row.Kind == (int)Kind.Quest
                : row.KindCode == scene.OpenQuestGroupCode && (!scene.HasQuestMap || row.Kind == (int)Kind.Quest)
        );
        // If no row or sign is found, nothing opens, but both requests are still cleared below, so
        // they don't come up again on the next visit.
        _contentPresenterDic.GetValueOrDefault(row?.MapObjectName ?? "")?.OnClickQuestButton();
        scene.SetOpenQuestGroupCode("");
        scene.SetOpenScenarioQuestGroupCode("");
    }

    public override async Task PlayReleaseAnimation()
    {
        // Each step is awaited in turn: the curtain, the quests of the base class, the locks one
        // after another, and last the figure's celebration if the stage's final quest was the one
        // won.
        await WaitForCurtain();
        await base.PlayReleaseAnimation();
        // A row without a sign has already been logged, and mustn't stop the other locks from breaking.
        foreach (var row in RowsOnMap.Where(row => row.ReleaseQuestCode == SceneModel.ClearedQuestCode))
            if (_contentPresenterDic.TryGetValue(row.MapObjectName, out var content))
                await content.LockBreakAnimation();
        if (EventMapSceneModel.IsAdventure && IsFinalQuestJustCleared)
            await PlayMotion("map_clear", "standby");
    }

    public override async Task ReleaseAnimAfterQuests()
    {
        await WaitForCurtain();
        if (TransitionMenu is { } menu)
            await menu.PlayReleaseAnimation();
    }

    Task WaitForCurtain() => Wait.Until(() => _sceneManager.EndPreTransitionAnimation, Gone);
}
