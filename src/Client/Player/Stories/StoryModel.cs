using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>The next story to play: its lines, their assets, and the screen that follows.</summary>
public sealed class StoryModel : BaseModel
{
    [Inject]
    readonly QuestModel _questModel;

    public IReadOnlyList<StoryMaster> StoryMasters { get; private set; } = [];

    /// <summary>The lines in playing order, each with its commands.</summary>
    public IReadOnlyList<StorySceneMaster> StorySceneMasters { get; private set; } = [];
    public IReadOnlyList<StorySceneEffectMaster> StorySceneEffectMasters { get; private set; } = [];
    public IReadOnlyList<StoryCategoryMaster> StoryCategoryMasters { get; private set; } = [];
    public IReadOnlyList<StoryIntermediateMaster> StoryIntermediateMasters { get; private set; } = [];

    public SceneCodes NextScene { get; private set; }

    /// <summary>The stories that follow this one.</summary>
    public IReadOnlyList<string> SerialStoryCodes { get; private set; } = [];

    /// <summary>The assets needed before the first line.</summary>
    public IReadOnlyList<string> AssetPaths { get; private set; } = [];

    /// <summary>The assets for the screen after the story.</summary>
    public IReadOnlyList<string> NextSceneAssetPaths { get; private set; } = [];

    /// <summary>Loads a story. The caller then opens the story screen with <see cref="AssetPaths"/>.</summary>
    public async Task BuildScenes(
        string storyCode,
        SceneCodes nextScene,
        bool withRead,
        IReadOnlyList<string>? serialStoryCodes = null,
        IReadOnlyList<string>? nextSceneAssetPaths = null
    )
    {
        var answer = await new StoryProxy(this).BuildScenes(storyCode, withRead);
        SetMasters(
            answer.StoryMasters,
            answer.StorySceneMasters,
            answer.StorySceneEffectMasters,
            answer.StoryCategoryMasters,
            answer.StoryIntermediateMasters
        );
        NextScene = nextScene;
        SerialStoryCodes = serialStoryCodes ?? [];
        NextSceneAssetPaths = nextSceneAssetPaths ?? [];
        AssetPaths =
        [
            .. Assets(row => row.MovieAssetName, ".mp4"),
            .. Assets(row => row.StillAssetName, ".png"),
            .. Assets(row => row.BgAssetName, ".png"),
        ];
    }

    /// <summary>Plays stories one after another, and then opens <paramref name="nextScene"/>.</summary>
    public async Task LoadStory(Tarvo.Shared.SceneManager scenes, IReadOnlyList<string> storyCodes, SceneCodes nextScene)
    {
        await BuildScenes(storyCodes[0], nextScene, withRead: false, [.. storyCodes.Skip(1)]);
        await scenes.LoadScene(SceneCodes.Scenario, addHistory: false, assetPaths: AssetPaths);
    }

    /// <summary>Sets the lines of a tutorial story, which come from the tutorial's own data.</summary>
    public void BuildTutorialScenes(
        SceneCodes nextScene,
        IReadOnlyList<StoryMaster>? storyMasters,
        IReadOnlyList<StorySceneMaster>? storySceneMasters,
        IReadOnlyList<StorySceneEffectMaster>? storySceneEffectMasters,
        IReadOnlyList<StoryCategoryMaster>? storyCategoryMasters,
        IReadOnlyList<StoryIntermediateMaster>? storyIntermediateMasters
    )
    {
        SetMasters(storyMasters, storySceneMasters, storySceneEffectMasters, storyCategoryMasters, storyIntermediateMasters);
        SerialStoryCodes = [];
        NextScene = nextScene;
    }

    /// <summary>Reports to the server that the player has seen the whole story, and unloads it.</summary>
    public async Task Read(string storyCode)
    {
        var answer = await new StoryProxy(this).Read(storyCode);
        if (answer.Quests.Count > 0)
            _questModel.UpdateQuests(answer.Quests);
        SetMasters(null, null, null, null, null);
    }

    void SetMasters(
        IReadOnlyList<StoryMaster>? stories,
        IReadOnlyList<StorySceneMaster>? scenes,
        IReadOnlyList<StorySceneEffectMaster>? effects,
        IReadOnlyList<StoryCategoryMaster>? categories,
        IReadOnlyList<StoryIntermediateMaster>? intermediates
    )
    {
        StoryMasters = stories ?? [];
        StorySceneMasters = scenes ?? [];
        StorySceneEffectMasters = effects ?? [];
        StoryCategoryMasters = categories ?? [];
        StoryIntermediateMasters = intermediates ?? [];
        var commands = StorySceneEffectMasters.ToLookup(effect => effect.StorySceneCode);
        foreach (var scene in StorySceneMasters)
            scene.SetEffectMaster([.. commands[scene.Code]]);
    }

    IEnumerable<string> Assets(Func<StorySceneMaster, string> name, string ending) =>
        StorySceneMasters.Select(name).Where(asset => asset.Length > 0).Select(asset => asset + ending);
}
