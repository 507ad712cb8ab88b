using Mirel.Engine;
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// Plays the stories that belong before a screen and weren't seen yet. A screen says which; the story player then leads on to it.
/// </summary>
public abstract class PreloadStoryScript : PreLoadSceneScript
{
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
        if (stories.Length == 0 || Stage.Current.Shared.Get(typeof(IStoryBuilder)) is not IStoryBuilder builder)
            return (currentSceneCode, addHistory);
        await builder.BuildScenes(stories[0], currentSceneCode, true, stories.Length > 1 ? stories[1..] : null, NextSceneAssetPaths);
        foreach (var story in stories)
            MarkSeen(story);
        return (SceneCodes.Scenario, AlwaysAddsHistory || addHistory);
    }
}
