using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>
/// Plays the stories that belong before a screen and weren't seen yet. A screen says which; the story player then leads on to it.
/// </summary>
public abstract class PreloadStoryScript : PreLoadSceneScript
{
    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly SceneSetting _sceneSetting;

    /// <summary>The unseen stories, in the order in which they are played.</summary>
    protected abstract IReadOnlyList<string> FindUnseen();

    /// <summary>Called for each story once it is ready: who leaves it early doesn't get it again.</summary>
    protected abstract void MarkSeen(string storyCode);

    /// <summary>Whether the way back leads here whatever the caller wished.</summary>
    protected virtual bool AlwaysAddsHistory => true;

    /// <summary>What the screen after the story needs.</summary>
    protected virtual IReadOnlyList<string>? NextSceneAssetPaths => null;

    public override async Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory)
    {
        var stories = FindUnseen().Where(static code => code.Length > 0).ToArray();
        if (stories.Length == 0)
            return (currentSceneCode, addHistory);
        await Build(stories, currentSceneCode);
        foreach (var story in stories)
            MarkSeen(story);
        // The screen itself comes afterwards, and with it its music.
        _sceneSetting.CurrentSceneCode = SceneCodes.Scenario;
        return (SceneCodes.Scenario, AlwaysAddsHistory || addHistory);
    }

    protected virtual Task Build(IReadOnlyList<string> stories, SceneCodes nextScene) =>
        _storyModel.BuildScenes(stories[0], nextScene, withRead: true, [.. stories.Skip(1)], NextSceneAssetPaths);
}
