using Mirel.MVRP;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>
/// Plays the unseen stories that belong before a screen. A subclass names them, and the story player then leads on to the screen.
/// </summary>
public abstract class PreloadStoryScript : PreLoadSceneScript
{
    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly SceneSetting _sceneSetting;

    /// <summary>The unseen stories, in the order in which they are played.</summary>
    protected abstract IReadOnlyList<string> FindUnseen();

    /// <summary>Called for each story once it is ready. A player who leaves it early doesn't see it again.</summary>
    protected abstract void MarkSeen(string storyCode);

    /// <summary>Whether the screen is always added to the history, even if the caller didn't ask for that.</summary>
    protected virtual bool AlwaysAddsHistory => true;

    /// <summary>The assets for the screen after the story.</summary>
    protected virtual IReadOnlyList<string>? NextSceneAssetPaths => null;

    public override async Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory)
    {
        var stories = FindUnseen().Where(static code => code.Length > 0).ToArray();
        if (stories.Length == 0)
            return (currentSceneCode, addHistory);
        await Build(stories, currentSceneCode);
        foreach (var story in stories)
            MarkSeen(story);
        // This isn't the screen itself yet, so don't start its music.
        _sceneSetting.CurrentSceneCode = SceneCodes.Scenario;
        return (SceneCodes.Scenario, AlwaysAddsHistory || addHistory);
    }

    protected virtual Task Build(IReadOnlyList<string> stories, SceneCodes nextScene) =>
        _storyModel.BuildScenes(stories[0], nextScene, withRead: true, [.. stories.Skip(1)], NextSceneAssetPaths);
}
