using Mirel.MVRP.View;

namespace Tarvo.Shared;

/// <summary>For the root of a template: provides its view component to all descendants, so they can show and hide each other.</summary>
public sealed class PrefabLifetimeScope : Component, IServiceProvider
{
    public object? GetService(System.Type serviceType) => serviceType == typeof(ViewComponent) ? Get<ViewComponent>() : null;
}
