/*
 * Chooses the stories to play before an event's map appears, and records those that have been
 * seen. Run marks the scene as loading and leaves the sequence to the base class, which gets its
 * stories from FindUnseen and reports back through MarkSeen.
 */
using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Plays an event's prologue and the story of the chapter before the map, each only once.</summary>
public sealed class PreloadEventScene : PreloadStoryScript
{
    [Inject]
    readonly EventMapModels _eventMapModels;

    protected override bool AlwaysAddsHistory => false;

    public override Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory)
    {
        // Set before the base class runs, because PreTransitionEvent.Prepare waits for as long as
        // the scene is loading.
        _eventMapModels.EventMapSceneModel.SetIsLoading(true);
        return base.Run(currentSceneCode, addHistory);
    }

    protected override IReadOnlyList<string> FindUnseen() =>
        _eventMapModels.EventMapSceneModel.GetCurrentEventSectionMaster is { } section
            ?
            [
                .. new[] { section.StartStoryCode, QuestMapOpenStoryCode() }.Where(code =>
                    !_eventMapModels.EventOpenSaveModel.IsStoryContains(code)
                ),
            ]
            : [];

    string QuestMapOpenStoryCode()
    {
        var scene = _eventMapModels.EventMapSceneModel;
        // The adventure's row takes precedence; the category of quests is used only if there is
        // none.
        var category = (scene.AdventureEventContentsMaster ?? scene.QuestCategoryEventContentsMaster)?.KindCode;
        // The selected group may belong to another map, so its category must match this event's.
        // It must also be open and have a first story of the map event kind; otherwise the code is
        // empty.
        return
            _eventMapModels.MainQuestSceneModel.QuestGroupMaster is { IsOpen: true } group
            && group.CategoryCode == category
            && _eventMapModels.MapStory is { Kind: StoryEnum.CONDITION_KIND.MapEvent } story
            ? story.StoryCode
            : "";
    }

    protected override void MarkSeen(string storyCode) => _eventMapModels.EventOpenSaveModel.AddStoryCode(storyCode);
}
