using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>Registers its object as the parent for one kind of a screen's templates.</summary>
public sealed class RegisterSceneParent(SceneManager.SceneParent sceneParent) : Component
{
    protected override void OnCreated() => SceneManager.RegisterSceneParent(sceneParent, Object);
}
