using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>Finds the quest with which an automatic climb continues after a cleared floor, or the reason why it ends.</summary>
public sealed class TowerClimbModel
{
    const string Stop = "\n自動踏破を停止します";

    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    public TowerDTO? Tower => _towerSceneModel.SelectedTower;

    /// <summary>Whether the battle was for the next floor, and not for one that was cleared before.</summary>
    public bool IsCurrentLevel => Tower?.CurrentLevel == _towerSceneModel.SelectedLevel;

    /// <returns>The quest of the next floor, or a message for the player.</returns>
    public (QuestMaster? Next, string Message) FindNext(string clearedQuestCode)
    {
        if (Tower is not { } tower || tower.Master is { MaxLevel: >= 1 } master && tower.CurrentLevel > master.MaxLevel)
            return (null, "最上階に到達しました" + Stop);
        var next = _towerSceneModel.GetCurrentTowerQuestMasterByLevel(tower.CurrentLevel);
        if (_storyMasterModel.HasStory(clearedQuestCode, StoryEnum.CONDITION_KIND.AfterBattle))
            return (null, "シナリオ再生のため" + Stop);
        if (next is null || next.BeginningAt >= ServerTime.Now || next.EndAt <= ServerTime.Now)
            return (null, "次の階層は現在解放されていません" + Stop);
        return _storyMasterModel.HasStory(next.Code, StoryEnum.CONDITION_KIND.BeforeBattle)
            ? (null, "シナリオ再生のため" + Stop)
            : (next, "");
    }
}
