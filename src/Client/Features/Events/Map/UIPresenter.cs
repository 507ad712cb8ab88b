/*
 * Builds an event's map screen and replaces it when the chapter changes. Initialize prepares the
 * shared scene model and subscribes to chapter changes, which load the same scene again instead of
 * altering the map in place. CreateQuestMap wraps Build, so a failed build ends with MapPresenter
 * null and the loading display gone. Leave explains to the player why there is no map and returns
 * to the previous scene.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.EventMap;
using static Tarvo.Presenter.BadgePresenter;

namespace Tarvo.Presenter.EventMap;

/// <summary>Builds the current event's map, and reloads the screen when its stage or chapter changes.</summary>
public sealed class UIPresenter(UIView view) : MainQuest.UIPresenter(view)
{
    readonly UIView _view = view;

    [Inject]
    readonly EventMapModels _eventMapModels;

    protected override MainQuestMapModels Models => _eventMapModels;
    protected override QuestGroupMaster? Group => _eventMapModels.ShownGroup;
    Model.EventMap.SceneModel EventMapSceneModel => _eventMapModels.EventMapSceneModel;

    public override Task Initialize()
    {
        // Skip(1) ignores the first value sent, so only later changes lead to a reload.
        SceneModel.OnEventQuestGroupMasterObservable.Skip(1).Subscribe(_ => OnEventQuestGroupMaster().Forget()).AddTo(this);
        if (EventMapSceneModel.IsAdventure)
            UIView.SetSDScaleForAdventure(SDObject);
        // Only the first victory over a quest unlocks anything.
        if (!Models.QuestModel.IsClearedOnce(SceneModel.ClearedQuestCode))
            SceneModel.SetClearedQuestCode("");
        // Runs last, so that the base class starts with the figure's scale and the cleared quest
        // code already settled.
        return base.Initialize();
    }

    /// <summary>Does nothing while another screen is being loaded.</summary>
    async Task OnEventQuestGroupMaster()
    {
        // Group and IsLoading are read after this frame, so a load that began in the meantime is
        // not followed by a second one.
        await Wait.NextFrame(Gone);
        if (Group is not null && !_sceneManager.IsLoading)
            LoadScene(SceneCodes.EventMap, addHistory: false, assetPaths: EventMapSceneModel.MapAssetPaths);
    }

    /// <summary>Lets the transition finish even without a map. The player then gets a message and goes back.</summary>
    protected override async Task CreateQuestMap()
    {
        // A cancellation passes the catch but still runs the finally block, and then HideMask is
        // skipped. After any other error the mask is hidden as usual.
        try
        {
            await Build();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            MapPresenter = null;
        }
        finally
        {
            EventMapSceneModel.SetIsLoading(false);
            HideLoading();
        }
        _view.HideMask();
    }

    async Task Build()
    {
        // With no event or no current section this returns without an error, and MapPresenter is
        // not set here.
        if (EventMapSceneModel is not { EventMaster: { } shown, GetCurrentEventSectionMaster: { } section })
            return;
        // The section's top map is used both when no chapter is shown and when the chapter names
        // no map of its own.
        var assetName = Group?.MapAssetName ?? section.TopAssetName;
        var map = (await _view.CreateQuestMap(assetName))?.GetInChildren<MapPresenter>(inactive: true)
            ?? throw new InvalidOperationException($"The map {assetName} is missing.");
        if (map.TransitionMenu is { } menu)
            _view.Lift(menu.Object);
        if (EventMapSceneModel.HasQuestMap && Group is { } chapter)
        {
            // Saved only once the map exists, so a chapter whose map is missing is not remembered
            // as the last one opened.
            _eventMapModels.EventOpenSaveModel.SaveLastOpenQuestGroupCode(shown.Code, chapter.Code);
            await _view.LoadMapInPrefab(shown.TransitionFadeAssetName);
        }
        await EventMapSceneModel.GetEventTopData(reset: false, cancelAutoHideLoadingFlag: true);
        // The screen may have closed during the request. CreateQuestMap lets this exception
        // through, so a closed screen does not count as a failed map.
        Gone.ThrowIfCancellationRequested();
        SetBGM(section.BGMAssetName);
        map.SetModels(Models);
        map.SetIconBadges(BadgePrefab);
        map.Initialize(Group, SDObject);
        CreateBadges(map.Object, shown);
        // Assigned last, so that a build that fails halfway leaves no half-prepared map behind.
        MapPresenter = map;
    }

    static void CreateBadges(SceneObject target, EventMaster shown)
    {
        foreach (var container in target.GetAllInChildren<BadgeContainerPresenter>(inactive: true))
        {
            var badge = container.CreateBadge(shown.Code);
            // The badge gets the other type once the aggregation time has passed. At exactly that
            // time it keeps its first type.
            if (container.BadgeType == BadgeType.Event_NotReceivedReward && shown.AggregateAtDateTime < ServerTime.Now)
                badge.Initialize(BadgeType.Event_NotReceivedRewardOnFinished, shown.Code);
        }
    }

    protected override async Task Leave()
    {
        // A missing section is taken to mean that the event is over. Otherwise the message only
        // says that the map could not be opened.
        var isOver = EventMapSceneModel.GetCurrentEventSectionMaster is null;
        await ShowSimpleMessage("確認", isOver ? DefineValue.END_EVENT_DIALOG_MESSAGE : "イベントのマップを開けませんでした。");
        EventMapSceneModel.EndScene();
        LoadPrevScene();
    }
}
