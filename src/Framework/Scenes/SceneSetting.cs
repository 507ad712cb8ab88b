using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>The screens with their groups and templates, and the way back. One for the whole run; nothing of it is saved.</summary>
public class SceneSetting
{
    /// <summary>Searched in this order.</summary>
    public List<SceneGroup> SceneGroups { get; } = [];

    /// <summary>Screens to go back to, newest first, each with the value that the load which left it was given.</summary>
    public List<SceneHistory> Histories { get; } = [];

    /// <summary>The screen that the last load left.</summary>
    public string PrevSceneCode { get; set; } = "";

    /// <summary>The screen as the game sees it: set when a change begins.</summary>
    public SceneCodes CurrentSceneCode { get; set; }

    public SceneGroup? FindGroup(string sceneCode) => SceneGroups.Find(g => g.Scenes.Exists(s => s.Code == sceneCode));

    public ScenePrefabs? FindScene(string sceneCode) => FindGroup(sceneCode)?.Scenes.Find(s => s.Code == sceneCode);
}

/// <summary>A screen that a load has left.</summary>
public sealed class SceneHistory(SceneCodes code, string value)
{
    public SceneCodes Code { get; } = code;
    public string Value { get; } = value;

    /// <summary>What the screen needs to be shown again.</summary>
    public object? BackData { get; set; }
}

/// <summary>Screens that follow each other inside one scene.</summary>
public sealed class SceneGroup(string groupName)
{
    public string GroupName { get; } = groupName;
    public List<ScenePrefabs> Scenes { get; } = [];
}

/// <summary>What a screen is made of. Every template has a view component on its root.</summary>
public sealed class ScenePrefabs
{
    public required string Code { get; init; }

    /// <summary>The title that the player reads.</summary>
    public string SceneName { get; init; } = "";
    public List<ObjectTemplate> BGPrefabs { get; init; } = [];
    public List<ObjectTemplate> WorldPrefabs { get; init; } = [];
    public List<ObjectTemplate> UIPrefabs { get; init; } = [];
}
