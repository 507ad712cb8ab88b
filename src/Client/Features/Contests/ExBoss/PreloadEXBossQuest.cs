/*
 * Offers the base class the chapter's story as long as the save model doesn't contain its code,
 * and otherwise an empty list.
 */
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Plays the opening story of an EX boss chapter.</summary>
public sealed class PreloadEXBossQuest : PreloadStoryScript
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _exBossQuestSceneModel;

    [Inject]
    readonly QuestGroupOpenSaveModel _questGroupOpenSaveModel;

    protected override bool AlwaysAddsHistory => false;
    /// <summary>
    /// The same paths that ExBossScreens registers for the scene.
    /// </summary>
    protected override IReadOnlyList<string> NextSceneAssetPaths => _exBossQuestSceneModel.AssetPaths;

    protected override IReadOnlyList<string> FindUnseen() =>
        _questGroupOpenSaveModel.IsEXBossQuestStoryContains(_exBossQuestSceneModel.StoryCode) ? [] : [_exBossQuestSceneModel.StoryCode];

    /// <summary>
    /// Writes to the save model that FindUnseen reads, so a story marked here isn't offered again.
    /// </summary>
    protected override void MarkSeen(string storyCode) => _questGroupOpenSaveModel.AddEXBossQuestStoryCode(storyCode);
}
