namespace Mirel.MVRP;

/// <summary>Screens that replace each other within one scene.</summary>
public sealed class SceneGroup(string groupName)
{
    public string GroupName { get; } = groupName;
    public List<ScenePrefabs> Scenes { get; } = [];
}
