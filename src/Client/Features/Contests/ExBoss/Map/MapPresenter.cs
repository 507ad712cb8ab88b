/*
 * Fills the icons, chains and box of a prebuilt map with the quests of the current stage.
 * SetMapModels must come first, since the rest reads the models; Initialize then sets up each
 * quest through SetPlace and creates the box. PlayReleaseAnimation comes last and needs both the
 * box and the scene model's ClearedQuestCode, which UIPresenter clears at the end of its setup.
 */
using Tarvo.Model;
using Tarvo.Presenter.MainQuest;

namespace Tarvo.Presenter.EXBossQuest;

/// <summary>Places the current stage's quests and its box on the chapter's map.</summary>
public sealed class MapPresenter : MainQuest.MapPresenter
{
    readonly View.EXBossQuest.MapView _view;
    /// <summary>
    /// Null until SetMapModels is called.
    /// </summary>
    EXBossQuestMapModels _eXBossQuestMapModels = null!;
    SceneObject? _sdObject;
    /// <summary>
    /// Stays null if the scene model has no stage.
    /// </summary>
    TreasureBoxPresenter? _box;

    public MapPresenter(View.EXBossQuest.MapView view, MapParts parts)
        : base(view, parts) => _view = view;

    Model.EXBossQuest.SceneModel EXBossQuestSceneModel => _eXBossQuestMapModels.EXBossQuestSceneModel;

    public void SetMapModels(EXBossQuestMapModels models)
    {
        _eXBossQuestMapModels = models;
        SetModels(models);
    }

    public override void Initialize(QuestGroupMaster? groupMaster, SceneObject? sdObject)
    {
        _view.SetSDRawImage(sdObject);
        // Stored before CreateIcon, because SetPlace passes it to each icon.
        _sdObject = sdObject;
        CreateIcon();
    }

    public override async Task PlayReleaseAnimation()
    {
        // Without a quest of this stage that was just won, nothing plays.
        if (GetReleaseMapObjectName() is not { } name)
            return;
        // The chain breaks first; the box loses its aura only after that has finished.
        if (RoadsByName.TryGetValue(name, out var road))
            await road.LockBreakAnimation();
        if (_box is not null)
            await _box.RemoveAura();
    }

    /// <summary>
    /// Returns the place of the quest that was just won for the first time. Only looks in this stage, since others use the same names.
    /// </summary>
    string? GetReleaseMapObjectName() =>
        EXBossQuestSceneModel
            .TargetQuestMasters.FirstOrDefault(quest => quest.Code == EXBossQuestSceneModel.ClearedQuestCode)
            ?.MapObjectName;

    void CreateIcon()
    {
        var model = EXBossQuestSceneModel;
        var releaseName = GetReleaseMapObjectName();
        // SetPlace does the setup inside the filter, and ToList makes it run exactly once per
        // quest. Quests without an icon drop out here.
        var shown = model.TargetQuestMasters.Where(quest => SetPlace(quest, quest.MapObjectName == releaseName)).ToList();
        // Prefers the last selected quest. If that belongs to another stage, the player's figure
        // goes to the first quest shown; with none shown, the selection stays as it is.
        if ((shown.Find(quest => quest.Code == model.LastSelectQuestMaster?.Code) ?? shown.FirstOrDefault()) is { } here)
        {
            // The lookup can't fail, since only quests with an icon are in the list.
            IconsByName[here.MapObjectName].SetSDObject();
            Models.LastSelectModel.SaveCode(here.Code);
        }
        if (model.QuestStageMaster is not { } stage)
            return;
        // The stage's sort order is used as the difficulty, which sets the box's colour.
        _box = _view.SetBoxData(stage.SortOrder);
        // The aura is visible only after a new win, until PlayReleaseAnimation removes it.
        _box.Initialize(stage.Code, _eXBossQuestMapModels, isAuraVisible: releaseName is not null);
    }

    /// <returns>Whether the map has an icon for the quest.</returns>
    bool SetPlace(QuestMaster quest, bool isRelease)
    {
        if (!IconsByName.TryGetValue(quest.MapObjectName, out var icon))
        {
            Log.Error("Masterで設定されているMapIconが存在しない " + quest.MapObjectName);
            return false;
        }
        // A name without an icon is logged and skipped, but an icon that was already destroyed
        // stops the setup.
        if (icon.IsGone)
            throw new InvalidOperationException($"Non Existent Map Icon \"{quest.MapObjectName}\"");
        icon.SetModels(Models);
        icon.Initialize(quest, _sdObject, isRelease);
        // A missing chain is only logged: the quest still counts as shown, because its icon works
        // without one.
        if (RoadsByName.TryGetValue(quest.MapObjectName, out var road))
        {
            if (road.IsGone)
                throw new InvalidOperationException($"Non Existent Map Road \"{quest.MapObjectName}\"");
            road.SetModels(Models);
            road.Initialize(quest, isRelease);
        }
        else
            Log.Error("Masterで設定されているMapRoadが存在しない " + quest.MapObjectName);
        return true;
    }
}
