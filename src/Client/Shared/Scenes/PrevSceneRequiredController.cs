using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// Keeps with each entry of the way back what its screen needs. The data hangs on the entry itself, so the two can't get out of step.
/// </summary>
public sealed class PrevSceneRequiredController
{
    [Inject]
    readonly SceneSetting _sceneSetting;

    (SceneCodes Code, PrevSceneRequiredData? Data)? _recorded;

    /// <summary>Takes down what the screen needs now; the next entry of the way back receives it.</summary>
    public void AddPrevSceneRequiredData(SceneCodes sceneCode)
    {
        var data = ScreenCatalog.Current.BackOf(sceneCode).Record();
        data.Kept = ScreenCatalog.Current.PlanOf(sceneCode)?.Keep() ?? [];
        _recorded = (sceneCode, data);
    }

    /// <summary>An entry was made. Some are made although nobody foresaw it: a story comes first and leads on.</summary>
    internal void Attach(SceneHistory entry)
    {
        if (_recorded?.Code != entry.Code)
            AddPrevSceneRequiredData(entry.Code);
        entry.BackData = _recorded!.Value.Data;
        _recorded = null;
    }

    /// <summary>Makes the models ready for a screen to go back to; false when that screen's time is over.</summary>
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
    /// The party and its battle go by the models of the screen that offered the quest; the player may have looked at others since.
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
