using Mirel.Engine;

namespace Mirel.MVRP;

public sealed class PreTransitionData
{
    public SceneCodes SceneCode { get; init; }
    public object? DataObject { get; init; }

    /// <summary>Each needs a <see cref="TransitionAnimator"/> on its root.</summary>
    public List<ObjectTemplate> Prefabs { get; init; } = [];
}
