/*
 * Puts the target of a link into the scene model of the screen about to open. Each method looks
 * its code up in the quest masters and, if the chain of masters is complete, writes the result to
 * that screen's model.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>Prepares a quest screen for a link with a code. Without a code, maps and chapters stay as they were.</summary>
sealed class QuestEntrances
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly Model.QuestList.SceneModel _hubModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _chaptersModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mapModel;

    [Inject]
    readonly Model.ElementQuestList.SceneModel _elementsModel;

    /// <param name="onwardScreen">The name of the screen that the hub opens next.</param>
    public void Hub(string onwardScreen)
    {
        if (onwardScreen == nameof(SceneCodes.MainQuestList))
            _hubModel.SetTransitionAction(Model.QuestList.SceneModel.TransitionActionEnum.MainQuest);
    }

    public void Chapters(string groupCode)
    {
        // Both the chapter and its category must be found, or the model is left alone.
        if (GroupOf(groupCode) is { } group && _questMasterModel.GetQuestCategoryMaster(group.CategoryCode) is { } category)
            _chaptersModel.SetMaster(category, category.QuestGroupListBGName, group);
    }

    public void Map(string groupCode)
    {
        if (GroupOf(groupCode) is { } group)
            _mapModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
    }

    /// <summary>
    /// Empty for an unknown code, so nothing is asked to be loaded.
    /// </summary>
    public IEnumerable<string> MapAssets(string groupCode) =>
        GroupOf(groupCode) is { } group ? [group.MapAssetName + AssetSuffix.Template] : [];

    /// <summary>
    /// Reads the chapter now in the map model, so call Map first when a link changes it.
    /// </summary>
    public string MapHelp =>
        HelpPages.OfQuests(
            SceneCodes.MainQuest,
            _questMasterModel.GetQuestCategoryMasterByGroupCode(_mapModel.QuestGroupMaster?.Code)?.Category
        );

    public void Elements(string questCode)
    {
        // Unlike maps and chapters, an earlier lookup is dropped even if the code is empty or
        // unknown.
        _elementsModel.ResetReverseLookup();
        if (
            questCode.Length > 0
            && _questMasterModel.GetQuestMaster(questCode) is { } quest
            && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode) is { } category
        )
            _elementsModel.SetReverseLookup(category, quest);
    }

    QuestGroupMaster? GroupOf(string code) => code.Length == 0 ? null : _questMasterModel.GetQuestGroupMaster(code);
}
