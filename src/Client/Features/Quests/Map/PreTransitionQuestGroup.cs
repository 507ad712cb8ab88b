/*
 * Offers a chapter's transition template until the save model contains that chapter's group code,
 * and records the code once the template has loaded.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Greets the player on the first visit to the maps of some chapters.</summary>
public sealed class PreTransitionQuestGroup : PreTransitionTemplates
{
    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly QuestGroupOpenSaveModel _questGroupOpenSaveModel;

    protected override IEnumerable<string> FindTemplates(SceneCodes prevSceneCode) =>
        _mainQuestSceneModel.QuestGroupMaster is { } group && !_questGroupOpenSaveModel.IsQuesGroupContains(group.Code)
            ? [group.MapTransitionName]
            : [];

    /// <summary>
    /// Recording here rather than in FindTemplates means that a template which never loads is
    /// offered again.
    /// </summary>
    protected override void OnLoaded(string name, ObjectTemplate template) =>
        _questGroupOpenSaveModel.AddQuestGroupCode(_mainQuestSceneModel.QuestGroupMaster!.Code);
}
