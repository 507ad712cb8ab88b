using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Starts a quest that the player has chosen: first its story, if it has one, then the party editor.</summary>
public sealed class QuestStarter
{
    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly Model.PartyEdit.SceneModel _partyEditModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _chapterModel;

    public IReadOnlyDictionary<StoryEnum.CONDITION_KIND, StoryConditionMaster> StoriesOf(string questCode) =>
        _storyMasterModel
            .GetConditionMasterByKindCode(questCode)
            .DistinctBy(condition => condition.Kind)
            .ToDictionary(condition => condition.Kind);

    /// <param name="withoutBattle">The screen after a quest without a battle: the list with its chapter, or the current screen.</param>
    /// <param name="eventCode">The event whose tips the loading screen shows.</param>
    public async Task Start(SceneManager scenes, QuestMaster quest, QuestDTO? record, SceneCodes withoutBattle, string eventCode = "")
    {
        var stories = StoriesOf(quest.Code);
        var story = stories.GetValueOrDefault(StoryEnum.CONDITION_KIND.BeforeBattle)
            ?? stories.GetValueOrDefault(StoryEnum.CONDITION_KIND.StoryQuest);
        if (quest.EnemyGroupCodes.Count == 0 && story is not null)
        {
            if (withoutBattle == SceneCodes.MainQuestList)
                await TellBeforeChapters(scenes, quest, record, story.StoryCode);
            else
                await Tell(scenes, story.StoryCode, withoutBattle, "", addHistory: false, eventCode);
            return;
        }
        _partyEditModel.SetQuestMaster(quest);
        _partyEditModel.SetQuest(record);
        if (story is not null)
            await Tell(scenes, story.StoryCode, SceneCodes.PartyEdit, "", addHistory: true, eventCode);
        else
            await scenes.LoadScene(SceneCodes.PartyEdit, sceneValue: eventCode);
    }

    /// <summary>Plays a story, then shows the chapter that it unlocks in the list. Goes back to it if the player came from there.</summary>
    async Task TellBeforeChapters(SceneManager scenes, QuestMaster quest, QuestDTO? record, string storyCode)
    {
        if (record?.TotalClearCount == 0)
            _chapterModel.SetClearedQuestCode(quest.Code);
        if (IsChapterListAt(scenes, 0, quest))
        {
            await TellOnTheWayBack(scenes, storyCode, 0);
            return;
        }
        var category = _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode);
        _chapterModel.SetMaster(category, category?.QuestGroupListBGName, _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode));
        await Tell(scenes, storyCode, SceneCodes.MainQuestList, "", addHistory: true, eventCode: "");
    }

    /// <summary>Whether going back this many screens leads to the list with the quest's chapter. If so, prepares the list for it.</summary>
    public bool IsChapterListAt(SceneManager scenes, int pageCount, QuestMaster quest) =>
        scenes.BackAt(pageCount) == SceneCodes.MainQuestList
        && scenes.PrepareBack(pageCount)
        && _chapterModel.QuestCategoryMaster == _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode);

    /// <summary>Plays a story that then leads to where going back would have led.</summary>
    /// <param name="pageCount">The number of screens to go back; null for home.</param>
    public async Task TellOnTheWayBack(SceneManager scenes, string storyCode, int? pageCount)
    {
        var next = pageCount is { } count && scenes.PrepareBack(count) ? scenes.BackAt(count)!.Value : SceneCodes.Home;
        await _storyModel.BuildScenes(storyCode, next, withRead: false);
        if (next != SceneCodes.Home)
            scenes.RemoveHistory(pageCount!.Value);
        await scenes.LoadScene(SceneCodes.Scenario, addHistory: false, assetPaths: _storyModel.AssetPaths);
    }

    /// <summary>Prepares the party editor for a floor of a tower.</summary>
    public void ChooseFloor(QuestMaster quest, TowerDTO tower, int level)
    {
        _partyEditModel.SetQuestMaster(quest);
        _partyEditModel.SetTowerQuestDTO(tower, level);
    }

    /// <summary>Prepares the party editor for a contest's quest, and loads the party for it.</summary>
    /// <param name="tournamentLevel">The round, in a tournament.</param>
    public Task ChooseContest(QuestMaster quest, QuestDTO? record, int tournamentLevel = 0)
    {
        _partyEditModel.SetQuestMaster(quest);
        _partyEditModel.SetTournament(record, tournamentLevel);
        return _partyModel.GetParty(quest.Code);
    }

    /// <summary>Replays the stories of a quest that can't be played again, one after the other.</summary>
    public Task TellAgain(SceneManager scenes, string questCode, SceneCodes next, string eventCode = "")
    {
        var stories = StoriesOf(questCode);
        var last = stories.Count > 1 ? stories.GetValueOrDefault(StoryEnum.CONDITION_KIND.AfterBattle)?.StoryCode : null;
        return Tell(scenes, stories.MinBy(story => story.Key).Value.StoryCode, next, last ?? "", addHistory: false, eventCode);
    }

    async Task Tell(SceneManager scenes, string storyCode, SceneCodes next, string thenStoryCode, bool addHistory, string eventCode)
    {
        await _storyModel.BuildScenes(storyCode, next, withRead: false, thenStoryCode.Length > 0 ? [thenStoryCode] : []);
        await scenes.LoadScene(SceneCodes.Scenario, addHistory, sceneValue: eventCode);
    }
}
