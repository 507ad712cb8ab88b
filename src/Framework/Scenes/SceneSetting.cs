namespace Mirel.MVRP;

/// <summary>The screens with their groups and templates, and the history. There is one for the whole run; none of it is saved.</summary>
public class SceneSetting
{
    /// <summary>Searched in this order.</summary>
    public List<SceneGroup> SceneGroups { get; } = [];

    /// <summary>Screens to go back to, newest first, each with the value that was passed when the player left it.</summary>
    public List<SceneHistory> SceneHistories { get; } = [];

    /// <summary>The screen that the last load left.</summary>
    public string PrevSceneCode { get; set; } = "";

    /// <summary>The screen that the game treats as current. Set as soon as a change begins.</summary>
    public SceneCodes CurrentSceneCode { get; set; }

    public SceneGroup? FindGroupBySceneCode(string sceneCode) => SceneGroups.Find(g => g.Scenes.Exists(s => s.Code == sceneCode));

    public ScenePrefabs? FindScene(string sceneCode) => FindGroupBySceneCode(sceneCode)?.Scenes.Find(s => s.Code == sceneCode);
}
