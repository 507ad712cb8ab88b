using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>Makes stories ready to be played. The story's model offers itself as this.</summary>
public interface IStoryBuilder
{
    /// <param name="nextScene">Where the story player leads on to.</param>
    /// <param name="serialStoryCodes">Played one after the other behind the first.</param>
    Task BuildScenes(
        string storyCode,
        SceneCodes nextScene,
        bool withRead,
        IReadOnlyList<string>? serialStoryCodes = null,
        IReadOnlyList<string>? nextSceneAssetPaths = null
    );
}
