namespace Mirel.Engine;

/// <summary>
/// On a field or property: filled with the shared thing of its type, or with a service of the current scene.
/// On a method: called with such things before the object is created; parameters with a default may stay without.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute : Attribute;
