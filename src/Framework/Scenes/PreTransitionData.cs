using Mirel.Engine;

namespace Mirel.MVRP;

public sealed class PreTransitionData
{
    public SceneCodes SceneCode { get; init; }
    public object? DataObject { get; init; }

    /// <summary>Each has a transition animator on its root.</summary>
    public List<ObjectTemplate> Prefabs { get; init; } = [];
}
