using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Shared;
using AllOutStatus = Tarvo.Model.AllOutBattleChallenge.SceneModel.ALL_OUT_BATTLE_STATUS;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// Leads back to where the player came from. The newest history entry is the party, the one before it the map or list with the quest.
/// </summary>
public sealed partial class GameManager
{
    const int Party = 0;
    internal const int QuestScreen = 1;
    const int ChapterScreen = 2;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly Model.EventMap.SceneModel _eventMapSceneModel;

    [Inject]
    readonly Model.EXBossQuest.SceneModel _exBossSceneModel;

    [Inject]
    readonly Model.AllOutBattleChallenge.SceneModel _allOutBattleSceneModel;

    [Inject]
    readonly Model.Tournament.SceneModel _tournamentSceneModel;

    [Inject]
    readonly Model.ElementQuest.SceneModel _elementQuestSceneModel;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

    Task WonResult(QuestMaster quest, QuestCategoryMaster? category)
    {
        if (quest.IsAllOutBattle)
            return AllOutBattleResult(isRunning: false);
        if (category is null)
            return GoHome();
        if (category.IsMapQuestCategory)
            return MainQuestResult(quest);
        switch (category.Category)
        {
            case QuestEnum.CATEGORY.Event:
                return EventQuestResult(quest);
            case QuestEnum.CATEGORY.Tower:
                _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
                return BackOverStory(quest);
            case QuestEnum.CATEGORY.BossRevival:
                SetFirstClear(quest);
                return EXBossQuestResult(quest);
            case QuestEnum.CATEGORY.Tournament:
                return TournamentResult();
            case QuestEnum.CATEGORY.Element:
                return ElementQuestResult(quest);
            case QuestEnum.CATEGORY.Bond:
                AskForBondOpening();
                return BackToQuests();
            case QuestEnum.CATEGORY.Regular:
                return BackToQuests();
            default:
                return GoHome();
        }
    }

    Task LostResult(QuestMaster quest, QuestCategoryMaster? category, BattleFinishDTO finish)
    {
        if (category?.Category == QuestEnum.CATEGORY.Tower && _towerClimbModel.IsCurrentLevel)
            _mainQuestSceneModel.SetClearedQuestCode("");
        return category?.Category switch
        {
            _ when category is { IsMapQuestCategory: true } => BackToQuests(),
            QuestEnum.CATEGORY.Element or QuestEnum.CATEGORY.Bond or QuestEnum.CATEGORY.Tower => BackToQuests(),
            QuestEnum.CATEGORY.Event => CameFromEvent && _eventMapSceneModel.IsFinished ? GoHome() : BackToQuests(),
            QuestEnum.CATEGORY.BossRevival => EXBossQuestResult(quest),
            QuestEnum.CATEGORY.Tournament => TournamentResult(),
            QuestEnum.CATEGORY.AllOutBattle => AllOutBattleResult(finish.AllOutBattle.CurrentAllOutBattleQuestCode.Length > 0),
            _ => GoHome(),
        };
    }

    /// <summary>Returns to the party, with a tower's new state. A boss's first defeat is still to be shown on its map.</summary>
    Task Retry(QuestMaster quest, QuestCategoryMaster? category, bool isWon)
    {
        if (category?.Category == QuestEnum.CATEGORY.Tower && _towerClimbModel.Tower is { } tower)
        {
            _sceneManager.UpdatePrevSceneQuestMaster(Party, quest);
            _sceneManager.UpdatePrevSceneTowerDTO(Party, tower);
        }
        else if (category?.Category == QuestEnum.CATEGORY.BossRevival && isWon)
        {
            _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
            SetFirstClear(quest);
        }
        else if (category?.Category == QuestEnum.CATEGORY.Bond && isWon)
            AskForBondOpening();
        return _sceneManager.LoadPrevScene(Party);
    }

    void AskForBondOpening()
    {
        if (Core.GetClearCount() != 1)
            return;
        _unitListSceneModel.SetPlayBondOpenDirection(true);
        _unitListSceneModel.SetTargetBondQuest(Core.QuestRecord);
    }

    void SetFirstClear(QuestMaster quest)
    {
        if (Core.GetClearCount() == 1)
            _exBossSceneModel.SetClearedQuestCode(quest.Code);
    }

    Task ElementQuestResult(QuestMaster quest)
    {
        if (_sceneManager.BackAt(QuestScreen) == SceneCodes.ElementQuestList)
            _elementQuestSceneModel.SetFirstOpenGroupCode(quest.QuestGroupCode);
        return BackToQuests();
    }

    Task EXBossQuestResult(QuestMaster quest)
    {
        _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
        return BackToQuests();
    }

    /// <param name="isRunning">Whether the boss is still alive, so that another party can fight it.</param>
    Task AllOutBattleResult(bool isRunning)
    {
        _allOutBattleSceneModel.ResetData();
        _allOutBattleSceneModel.SetStatus(isRunning ? AllOutStatus.Challenge : AllOutStatus.None);
        return BackToQuests();
    }

    Task TournamentResult()
    {
        _tournamentSceneModel.ResetData();
        return BackToQuests();
    }

    /// <summary>Whether the player came from the event itself. Its quests can also be opened from the sources of an item.</summary>
    bool CameFromEvent => _sceneManager.BackAt(QuestScreen) is SceneCodes.EventMap or SceneCodes.DamageRanking;

    /// <summary>Returns to the event, or home if it has ended meanwhile. The quest's story is played in both cases.</summary>
    async Task EventQuestResult(QuestMaster quest)
    {
        if (CameFromEvent)
        {
            if (_eventMapSceneModel.IsFinished)
            {
                if (!await TellStoryAfter(quest, null))
                    await GoHome();
                return;
            }
            _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
            _mainQuestSceneModel.SetOpenQuestGroupCode(quest.QuestGroupCode);
            _eventMapSceneModel.SetOpenQuestGroupCode(quest.IsDamageRanking ? "" : quest.QuestGroupCode);
        }
        await BackOverStory(quest);
    }

    /// <summary>Returns to the map, which shows what the quest opened; for a chapter, to the chapter list if the player used it.</summary>
    async Task MainQuestResult(QuestMaster quest)
    {
        _mainQuestListSceneModel.SetClearedQuestCode(quest.Code);
        _mainQuestSceneModel.SetClearedQuestCode(quest.Code);
        var cameFromMap = _sceneManager.BackAt(QuestScreen) == SceneCodes.MainQuest;
        var opensChapter = _questMasterModel.GetQuestGroupMastersByReleaseCode(quest.Code).Count > 0;
        if (cameFromMap && opensChapter && _questStarter.IsChapterListAt(_sceneManager, ChapterScreen, quest))
        {
            await BackOverStory(quest, ChapterScreen);
            return;
        }
        if (cameFromMap && !opensChapter)
            _mainQuestSceneModel.SetOpenQuestGroupCode(quest.QuestGroupCode);
        await BackOverStory(quest);
    }

    async Task BackOverStory(QuestMaster quest, int pageCount = QuestScreen)
    {
        if (!await TellStoryAfter(quest, pageCount))
            await (pageCount == QuestScreen ? BackToQuests() : _sceneManager.LoadPrevScene(pageCount));
    }

    /// <summary>Plays the story that some quests end with. It leads on to where the player would have returned.</summary>
    /// <param name="pageCount">The entry in the history to return to; null for home.</param>
    /// <returns>False if the quest has no story.</returns>
    async Task<bool> TellStoryAfter(QuestMaster quest, int? pageCount)
    {
        var story = _storyMasterModel
            .GetConditionMasterByKindCode(quest.Code)
            .FirstOrDefault(condition => condition.Kind == StoryEnum.CONDITION_KIND.AfterBattle);
        if (story is null)
            return false;
        await _questStarter.TellOnTheWayBack(_sceneManager, story.StoryCode, pageCount);
        return true;
    }

    /// <summary>Returns to the screen that offered the quest, and loads the assets that it needs.</summary>
    Task BackToQuests() =>
        _sceneManager.LoadPrevScene(
            QuestScreen,
            _sceneManager.BackAt(QuestScreen) switch
            {
                SceneCodes.MainQuest => MapAssets(),
                SceneCodes.EventMap => _eventMapSceneModel.MapAssetPaths,
                SceneCodes.EXBossQuest => _exBossSceneModel.AssetPaths,
                _ => null,
            }
        );

    IReadOnlyList<string>? MapAssets() =>
        _mainQuestSceneModel.MainQuestGroupMaster is { MapAssetName.Length: > 0 } group
            ? [group.MapAssetName + AssetSuffix.Template]
            : null;
}
