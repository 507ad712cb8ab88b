/*
 * Lays the quests of a chapter or an event onto map parts that were built beforehand, matching
 * rows to parts by MapObjectName. SetModels, and SetIconBadges if badges are wanted, come before
 * Initialize, which sets up signposts, icons and areas, picks where the player's figure stands,
 * and for chapters adds the buttons, the effects and a requested quest list.
 * SceneModel.ClearedQuestCode, the quest just won, decides which icons start out locked for show;
 * PlayReleaseAnimation later breaks those locks from the same lists. A row whose name has no part
 * is logged and skipped, so the rest of the map still appears.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>Binds the quests of a chapter to the places on its map. Other kinds of maps derive from it.</summary>
public partial class MapPresenter : BasePresenter
{
    MainQuestMapModels _mainQuestMapModels = null!;
    /// <summary>
    /// Filled only when the map has signposts and there are rows for them; otherwise it stays
    /// empty.
    /// </summary>
    Dictionary<string, MapContentPresenter> _mapContentPresenterDic = [];
    QuestGroupMaster? _previousGroupMaster;
    QuestGroupMaster? _nextGroupMaster;
    /// <summary>
    /// Quests of this group that name the quest just won as their prerequisite.
    /// ReleaseMapObjectNames filters them anew on each enumeration, so a record that arrives later
    /// counts.
    /// </summary>
    IReadOnlyList<QuestMaster> _releaseCandidates = [];
    IReadOnlyList<(string MapObjectName, string ReleaseQuestCode)> _releaseContents = [];
    /// <summary>
    /// While this is null, no badges are made.
    /// </summary>
    ObjectTemplate? _badgePrefab;
    readonly MapParts _parts;

    public MapPresenter(MapView view, MapParts parts)
    {
        (View, _parts) = (view, parts);
        // ToDictionary throws on a duplicate key, so names must be unique among the icons, and
        // likewise among the roads below.
        IconsByName = parts.Icons.ToDictionary(static icon => icon.MapObjectName);
        RoadsByName = parts.Roads.ToDictionary(static road => road.MapObjectName);
        view.Object.Add(this);
    }

    public IReadOnlyList<MapIconPresenter> MapIconPresenters => _parts.Icons;
    public IReadOnlyList<MapContentPresenter> MapContentPresenters => _parts.Contents;
    public IReadOnlyList<QuestMapAreaPresenter> MapAreaPresenters => _parts.Areas;
    public IReadOnlyList<MapEffectPresenter> MapEffectPresenters => _parts.Effects;

    protected MapView View { get; }
    protected IReadOnlyDictionary<string, MapIconPresenter> IconsByName { get; }
    protected IReadOnlyDictionary<string, MapRoadPresenter> RoadsByName { get; }
    protected MainQuestMapModels Models => _mainQuestMapModels;
    protected QuestMasterModel QuestMasterModel => _mainQuestMapModels.QuestMasterModel;
    protected QuestModel QuestModel => _mainQuestMapModels.QuestModel;
    protected Model.MainQuest.SceneModel SceneModel => _mainQuestMapModels.MainQuestSceneModel;

    /// <summary>The quest where the story goes on: the first one that is unlocked and hasn't been won.</summary>
    public MapIconPresenter? NextIcon =>
        MapIconPresenters.FirstOrDefault(static icon => icon is { QuestMaster: not null, IsUnlocked: true, IsCleared: false });

    /// <summary>The places that the quest that was just won has unlocked here.</summary>
    IEnumerable<string> ReleaseMapObjectNames =>
        _releaseCandidates.Where(CheckReleaseConditions).Select(static quest => quest.MapObjectName);

    /// <summary>
    /// The test for an empty code matters: signposts without a release quest are stored with an
    /// empty ReleaseQuestCode, and would all match when no quest has just been won.
    /// </summary>
    IEnumerable<string> ReleaseMapContentObjectNames =>
        SceneModel.ClearedQuestCode.Length == 0
            ? []
            : _releaseContents.Where(row => row.ReleaseQuestCode == SceneModel.ClearedQuestCode).Select(static row => row.MapObjectName);

    /// <summary>
    /// Has to come before Initialize, as QuestMasterModel, QuestModel and SceneModel all read from
    /// this object.
    /// </summary>
    public void SetModels(MainQuestMapModels mainQuestMapModels) => _mainQuestMapModels = mainQuestMapModels;

    /// <summary>
    /// Takes effect only if called before Initialize, which copies the badge while it binds each
    /// icon.
    /// </summary>
    public void SetIconBadges(ObjectTemplate badgePrefab) => _badgePrefab = badgePrefab;

    /// <param name="groupMaster">Null on the screen of an event that has no quests on its map.</param>
    /// <param name="sdObject">The player's figure, which appears where the player was last.</param>
    public virtual void Initialize(QuestGroupMaster? groupMaster, SceneObject? sdObject)
    {
        // Runs before the early return, so the view gets the figure even on a screen without
        // quests.
        View.SetSDRawImage(sdObject);
        if (groupMaster is null || (Models is { IsEvent: true, IsAdventure: false, HasQuestMap: false } && IconsByName.Count == 0))
            return;
        var quests = QuestMasterModel.GetQuestMastersByGroupCode(groupMaster.Code);
        // Must be ready before SetIcon, which looks here to see whether an icon is to wait for its
        // lock to break. Quests of other groups or without a place are left out.
        _releaseCandidates =
            SceneModel.ClearedQuestCode.Length == 0
                ? []
                :
                [
                    .. QuestMasterModel
                        .GetQuestMastersByReleaseCode(SceneModel.ClearedQuestCode)
                        .Where(quest => quest.QuestGroupCode == groupMaster.Code && quest.MapObjectName.Length > 0),
                ];
        SetMapContentsData(sdObject);
        var isFocused = SetMapContentPlayerSD();
        // The |= operator doesn't short-circuit, so SetIcon runs for each quest even after the
        // focus is found. An icon that matches the player's last quest takes the figure over from
        // a signpost.
        foreach (var quest in quests)
            isFocused |= SetIcon(quest, sdObject);
        SetAreas();
        // If the player's last quest isn't on this map, the figure goes to the first quest, in row
        // order, whose icon exists. With quests at a and b, and an icon only for b, it stands on
        // b.
        if (
            !isFocused
            && quests.Select(quest => IconsByName.GetValueOrDefault(quest.MapObjectName)).OfType<MapIconPresenter>().FirstOrDefault()
                is { } first
        )
            StandOn(first);
        // What follows is for chapters: events get no chapter buttons, effects or requested list
        // from here.
        if (_mainQuestMapModels.IsEvent)
            return;
        SetButtons(groupMaster);
        SetEffects(groupMaster);
        OpenQuestListDialog().Forget();
    }

    /// <returns>Whether the player was here last.</returns>
    bool SetIcon(QuestMaster quest, SceneObject? sdObject)
    {
        if (!IconsByName.TryGetValue(quest.MapObjectName, out var icon))
        {
            Log.Error(
                $"QuestMaster で設定された MapObjectName[{quest.MapObjectName}] に対応する MapIcon が存在しないか、アタッチが漏れています"
            );
            return false;
        }
        icon.SetModels(_mainQuestMapModels);
        // An icon that was just released is drawn locked at first, so that PlayReleaseAnimation
        // has a lock to break.
        icon.Initialize(quest, sdObject, ReleaseMapObjectNames.Contains(quest.MapObjectName));
        var isLast = quest.Code == _mainQuestMapModels.LastSelectModel.LastSelectQuestCode;
        if (isLast)
            StandOn(icon);
        if (_badgePrefab is not null)
        {
            // In the choice of the type, an adventure outranks an event with a quest map, and the
            // rest get the chapter's type.
            var badge = _badgePrefab.Copy<BadgePresenter>(icon.BadgeParent);
            badge.Place.LocalPosition = default;
            badge.Initialize(
                _mainQuestMapModels.IsAdventure ? BadgePresenter.BadgeType.EventMap_EXDaily
                    : _mainQuestMapModels.HasQuestMap ? BadgePresenter.BadgeType.QuestIcon_Event
                    : BadgePresenter.BadgeType.QuestMap_QuestIcon,
                quest.Code
            );
        }
        return isLast;
    }

    /// <summary>Moves the figure to the icon, and scrolls there.</summary>
    protected void StandOn(MapIconPresenter icon)
    {
        icon.SetSDObject();
        // The position is read from the icon's parent, and the release animation scrolls by the
        // same value.
        SceneModel.SetFocusIconAbscissa(icon.Object.Parent!.Place.AnchoredPosition.X);
    }

    /// <summary>Binds the signposts to their rows. Does nothing for a chapter without such rows.</summary>
    public void SetMapContentsData(SceneObject? sdObject)
    {
        if (MapContentPresenters.Count == 0 || SceneModel.GetQuestMapContentsMasters is not { Count: > 0 } rows)
            return;
        _mapContentPresenterDic = MapContentPresenters.ToDictionary(static content => content.MapObjectName);
        _releaseContents =
        [
            .. rows.Where(static row => row.MapObjectName.Length > 0)
                .Select(row => (row.MapObjectName, QuestMasterModel.GetReleaseQuestCode(row) ?? "")),
        ];
        // A row without a signpost is only logged. A signpost without a row is still initialized
        // below, since that loop goes over the parts.
        foreach (var row in rows.Where(static row => row.MapObjectName.Length > 0))
            if (_mapContentPresenterDic.TryGetValue(row.MapObjectName, out var content))
                content.SetContentsMaster(row);
            else
                Log.Error("Masterで設定されているContentsが存在しない " + row.MapObjectName);
        InitializeMapContentPresenters(sdObject);
    }

    public void InitializeMapContentPresenters(SceneObject? sdObject)
    {
        foreach (var content in MapContentPresenters)
        {
            content.SetModels(_mainQuestMapModels);
            if (_badgePrefab is not null)
                content.SetBadge(_badgePrefab);
            content.SetSDObject(sdObject);
            content.Initialize(SceneModel.ClearedQuestCode);
        }
    }

    bool SetMapContentPlayerSD()
    {
        var last = _mainQuestMapModels.LastSelectModel.LastSelectQuestCode;
        // Takes the first signpost that contains the player's last quest. Returning true keeps
        // Initialize from falling back to the first icon.
        if (MapContentPresenters.FirstOrDefault(content => content.CheckContainQuestGroup(last)) is not { } here)
            return false;
        here.SetSDParent();
        SceneModel.SetFocusIconAbscissa(here.Object.Parent!.Place.AnchoredPosition.X);
        return true;
    }

    void SetAreas()
    {
        foreach (var area in MapAreaPresenters)
        {
            area.SetModels(_mainQuestMapModels);
            area.Initialize();
            area.ShowAmountBubbleObservable.Subscribe(id =>
                {
                    // The id goes to each area, the sender included, so the id is what tells the
                    // tapped area from the others.
                    foreach (var other in MapAreaPresenters)
                        other.OnClickOtherLockIcon(id);
                })
                .AddTo(this);
        }
    }

    void SetEffects(QuestGroupMaster groupMaster)
    {
        // Only the first effect with the row's name is set. A row without one is logged, and the
        // loop goes on.
        foreach (var row in QuestMasterModel.GetQuestMapEffectMastersByGroupCode(groupMaster.Code))
            if (MapEffectPresenters.FirstOrDefault(effect => effect.MapObjectName == row.MapObjectName) is { } effect)
            {
                effect.SetModels(_mainQuestMapModels);
                effect.SetEffect(row);
            }
            else
                Log.Error(
                    $"MapEffectPresenter で設定された MapObjectName[{row.MapObjectName}] に対応する MapEffect が存在しないか、アタッチが漏れています"
                );
    }

    // --- the previous and the next chapter

    protected virtual void SetButtons(QuestGroupMaster? groupMaster)
    {
        if (groupMaster is null)
            return;
        // A group names only its successor, so the previous one is found as the group whose next
        // code is this one. In a chain A, B, C, group B gets A here and C below.
        _previousGroupMaster = QuestMasterModel.GetQuestGroupMasterByNextCode(groupMaster.Code);
        var isNext = false;
        if (groupMaster.NextQuestGroupCode.Length > 0)
        {
            _nextGroupMaster = QuestMasterModel.GetQuestGroupMaster(groupMaster.NextQuestGroupCode);
            if (_nextGroupMaster is null)
                Log.Error(
                    $"QuestGroupMaster で設定された NextQuestGroupCode[{groupMaster.NextQuestGroupCode}] に対応する QuestGroupMaster が存在しません"
                );
            else
                isNext = _mainQuestMapModels.IsCleared(_nextGroupMaster.ReleaseQuestCode);
        }
        // The next button needs more than a next group: isNext stays false for the last group, for
        // a code without a row, and until the next group's release quest has been cleared.
        View.Initialize(_previousGroupMaster is not null, isNext);
        View.PreviousButtonObservable.Subscribe(_ => GoTo(_previousGroupMaster).Forget()).AddTo(this);
        View.NextButtonObservable.Subscribe(_ => GoTo(_nextGroupMaster).Forget()).AddTo(this);
    }

    async Task GoTo(QuestGroupMaster? group)
    {
        if (group is null)
            return;
        // Held until loading has begun and the method ends, so that the screen isn't let go
        // between the tap and the change of scene.
        using var hold = HoldScreen();
        await ClickSounds.WaitSE(Object, Gone);
        SceneModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
        await Wait.Until(() => _sceneManager.IsLoading, Gone);
    }

    // --- a list of quests that another screen asked for

    protected virtual async Task OpenQuestListDialog()
    {
        if (SceneModel.OpenQuestGroupCode.Length == 0)
            return;
        if (MapContentPresenters.Count > 0)
        {
            // The list waits until the code of the quest just won has been emptied, and then until
            // the transition has ended, so it doesn't open in the middle of either.
            await Wait.Until(() => SceneModel.ClearedQuestCode.Length == 0, Gone);
            await Wait.Until(() => _sceneManager.EndPreTransitionAnimation, Gone);
            MapContentPresenters
                .FirstOrDefault(content =>
                    content.Kind == QuestMapContentsMaster.KIND.QuestList && content.QuestGroupMaster?.Code == SceneModel.OpenQuestGroupCode
                )
                ?.OpenQuestList();
        }
        // Emptied even if no signpost matched, so a request is used up once and doesn't open a
        // list on a later map.
        SceneModel.SetOpenQuestGroupCode("");
    }

    /// <summary>A quest that the player has to unlock counts as open once the server has created a record for it.</summary>
    protected bool CheckReleaseConditions(QuestMaster questMaster) =>
        _mainQuestMapModels.IsAdventure
        || QuestModel.GetQuestByCode(questMaster.Code) is not null
        || !MapIconPresenter.HasReleaseConditions(_mainQuestMapModels, questMaster);
}
