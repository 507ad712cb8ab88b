/*
 * Switches off an object's direct children, but not the object itself.
 */
namespace Tarvo.Shared;

public static class TransformExtensions
{
    public static void DeactivateAllChildren(this SceneObject parent)
    {
        foreach (var child in parent.Children)
            child.Active = false;
    }
}
