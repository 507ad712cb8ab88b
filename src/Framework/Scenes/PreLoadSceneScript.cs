using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>Runs before its screen is loaded, on the manager of the screen that is being left. It can redirect the load.</summary>
public class PreLoadSceneScript : Component
{
    public SceneCodes SceneCode { get; set; }

    public virtual Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory) =>
        Task.FromResult((SceneCode, addHistory));
}
