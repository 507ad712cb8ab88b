using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>Adds animations to the transition to its screen.</summary>
public class PreTransitionScript : Component
{
    public SceneCodes SceneCode { get; set; }

    public virtual Task<PreTransitionData?> Run(SceneCodes prevSceneCode) => Task.FromResult<PreTransitionData?>(null);
}
