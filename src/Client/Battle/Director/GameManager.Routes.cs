using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using MainQuest = Tarvo.Model.MainQuest;
using MainQuestList = Tarvo.Model.MainQuestList;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// Back to where the player came from. The newest entry of the way back is the party, the one before it the map or list with the quest.
/// </summary>
public sealed partial class GameManager
{
    const int Party = 0;
    const int QuestScreen = 1;
    const int ChapterScreen = 2;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    [Inject]
    readonly StoryModel _storyModel;

    Task WonResult(QuestMaster quest, QuestCategoryMaster? category)
    {
        if (category is null)
            return GoHome();
        if (category.IsMapQuestCategory)
            return MainQuestResult(quest);
        _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
        return category.Category switch
        {
            QuestEnum.CATEGORY.Event => BackOverStory(quest, SceneCodes.EventMap, 1),
            QuestEnum.CATEGORY.Tower => BackOverStory(quest, SceneCodes.TowerDetail, 2),
            _ => _sceneManager.LoadPrevScene(QuestScreen),
        };
    }

    Task LostResult(QuestCategoryMaster? category)
    {
        if (category?.Category == QuestEnum.CATEGORY.Tower && _towerClimbModel.IsCurrentLevel)
            _mainQuestSceneModel.SetClearedQuestCode("");
        return category is null ? GoHome() : _sceneManager.LoadPrevScene(QuestScreen, category.IsMapQuestCategory ? MapAssets() : null);
    }

    /// <summary>Back to the party. A tower may have grown by a floor meanwhile.</summary>
    Task Retry(QuestMaster quest, QuestCategoryMaster? category)
    {
        if (category?.Category == QuestEnum.CATEGORY.Tower && _towerClimbModel.Tower is { } tower)
        {
            _sceneManager.UpdatePrevSceneQuestMaster(Party, quest);
            _sceneManager.UpdatePrevSceneTowerDTO(Party, tower);
        }
        return _sceneManager.LoadPrevScene(Party);
    }

    /// <summary>The map shows what the quest opened; when that is a chapter, the list of chapters does.</summary>
    async Task MainQuestResult(QuestMaster quest)
    {
        _mainQuestListSceneModel.SetClearedQuestCode(quest.Code);
        var opensChapter = _questMasterModel.GetQuestGroupMastersByReleaseCode(quest.Code).Count > 0;
        _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
        if (!opensChapter)
            _mainQuestSceneModel.SetOpenQuestGroupCode(quest.QuestGroupCode);
        if (opensChapter)
            await BackOverStory(quest, SceneCodes.MainQuestList, 2, ChapterScreen);
        else
            await BackOverStory(quest, SceneCodes.MainQuest, 1, QuestScreen, MapAssets());
    }

    /// <summary>Some quests end with a story, which leads back by itself.</summary>
    /// <param name="left">Entries of the way back that the story takes the place of.</param>
    async Task BackOverStory(
        QuestMaster quest,
        SceneCodes next,
        int left,
        int pageCount = QuestScreen,
        IReadOnlyList<string>? assetPaths = null
    )
    {
        var story = _storyMasterModel
            .GetConditionMasterByKindCode(quest.Code)
            .FirstOrDefault(condition => condition.Kind == StoryEnum.CONDITION_KIND.AfterBattle);
        if (story is null)
        {
            await _sceneManager.LoadPrevScene(pageCount, assetPaths);
            return;
        }
        await _storyModel.BuildScenes(story.StoryCode, next, false);
        _sceneManager.RemoveHistory(left);
        await _sceneManager.LoadScene(SceneCodes.Scenario, addHistory: false, assetPaths: _storyModel.AssetPaths);
    }

    IReadOnlyList<string>? MapAssets() =>
        _mainQuestSceneModel.QuestGroupMaster is { MapAssetName.Length: > 0 } group ? [group.MapAssetName + ".prefab"] : null;
}
