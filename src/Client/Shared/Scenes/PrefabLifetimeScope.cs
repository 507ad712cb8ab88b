using Mirel.MVRP.View;

namespace Tarvo.Shared;

/// <summary>On the root of a template: offers its view component to all parts below, which then can show and hide each other.</summary>
public sealed class PrefabLifetimeScope : Component, IServiceProvider
{
    public object? GetService(System.Type serviceType) => serviceType == typeof(ViewComponent) ? Get<ViewComponent>() : null;
}
