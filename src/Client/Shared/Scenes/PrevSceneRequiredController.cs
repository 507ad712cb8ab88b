using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// Saves the state of each screen on the way back. The data is part of the history entry, so the two can't get out of sync.
/// </summary>
public sealed class PrevSceneRequiredController
{
    [Inject]
    readonly SceneSetting _sceneSetting;

    (SceneCodes Code, PrevSceneRequiredData? Data)? _recorded;

    /// <summary>Records the screen's current state for the next history entry.</summary>
    public void AddPrevSceneRequiredData(SceneCodes sceneCode)
    {
        var data = ScreenCatalog.Current.BackOf(sceneCode).Record();
        data.Kept = ScreenCatalog.Current.PlanOf(sceneCode)?.Keep() ?? [];
        _recorded = (sceneCode, data);
    }

    /// <summary>Adds the recorded state to a new history entry. If there is none, as when a story comes first, records it now.</summary>
    internal void Attach(SceneHistory entry)
    {
        if (_recorded?.Code != entry.Code)
            AddPrevSceneRequiredData(entry.Code);
        entry.BackData = _recorded!.Value.Data;
        _recorded = null;
    }

    /// <summary>Restores the models for a screen on the way back. Returns false if that screen is no longer available.</summary>
    public bool UseRequiredData(SceneCodes sceneCode, int pageCount)
    {
        if (sceneCode == SceneCodes.PartyEdit)
            RestoreQuestScreen(pageCount + 1);
        if (DataAt(pageCount) is not { } data)
            return true;
        foreach (var putBack in data.Kept)
            putBack();
        return ScreenCatalog.Current.BackOf(sceneCode).Restore(data);
    }

    /// <summary>
    /// The party screen and its battle use the models of the screen that offered the quest. The player may have opened other quests since.
    /// </summary>
    void RestoreQuestScreen(int pageCount)
    {
        if (DataAt(pageCount) is { } data)
            ScreenCatalog.Current.PlanOf(_sceneSetting.SceneHistories[pageCount].Code)?.BackData?.Restore(data);
    }

    public void UpdatePrevSceneQuestMaster(int pageCount, QuestMaster questMaster) =>
        DataAt(pageCount)?.UpdatePrevSceneQuestMaster(questMaster);

    public void UpdatePrevSceneTowerDTO(int pageCount, TowerDTO towerDTO) => DataAt(pageCount)?.UpdatePrevSceneTowerDTO(towerDTO);

    PrevSceneRequiredData? DataAt(int pageCount) =>
        _sceneSetting.SceneHistories.ElementAtOrDefault(pageCount)?.BackData as PrevSceneRequiredData;
}
