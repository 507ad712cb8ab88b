namespace Mirel.MVRP;

/// <summary>The screens with their groups and templates, and the way back. One for the whole run; nothing of it is saved.</summary>
public class SceneSetting
{
    /// <summary>Searched in this order.</summary>
    public List<SceneGroup> SceneGroups { get; } = [];

    /// <summary>Screens to go back to, newest first, each with the value that the load which left it was given.</summary>
    public List<SceneHistory> SceneHistories { get; } = [];

    /// <summary>The screen that the last load left.</summary>
    public string PrevSceneCode { get; set; } = "";

    /// <summary>The screen as the game sees it: set when a change begins.</summary>
    public SceneCodes CurrentSceneCode { get; set; }

    public SceneGroup? FindGroupBySceneCode(string sceneCode) => SceneGroups.Find(g => g.Scenes.Exists(s => s.Code == sceneCode));

    public ScenePrefabs? FindScene(string sceneCode) => FindGroupBySceneCode(sceneCode)?.Scenes.Find(s => s.Code == sceneCode);
}
