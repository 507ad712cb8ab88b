namespace Mirel.Engine;

/// <summary>
/// On a field or property: injects the shared object of its type, or a service of the current scene. On a method: calls it with such
/// objects before <see cref="Component.OnCreated"/>. Parameters with a default value are optional.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InjectAttribute : Attribute;
