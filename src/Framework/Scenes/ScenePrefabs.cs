using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>The templates of a screen. Each has a view component on its root.</summary>
public sealed class ScenePrefabs
{
    public required string Code { get; init; }

    /// <summary>The title that the player reads.</summary>
    public string SceneName { get; init; } = "";
    public List<ObjectTemplate> BGPrefabs { get; init; } = [];
    public List<ObjectTemplate> WorldPrefabs { get; init; } = [];
    public List<ObjectTemplate> UIPrefabs { get; init; } = [];
}
