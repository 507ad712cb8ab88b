using Mirel.Engine;

namespace Mirel.MVRP.View;

/// <summary>Lists all enabled view components, in the order in which they were enabled.</summary>
public sealed class ViewComponentManager
{
    readonly List<ViewComponent> _viewComponents = [];

    static ViewComponentManager I => Stage.Current.Shared.Get<ViewComponentManager>();

    public static IReadOnlyList<ViewComponent> ViewComponents => I._viewComponents;

    public static void AddComponent(ViewComponent component) => I._viewComponents.Add(component);

    public static void RemoveComponent(ViewComponent component) => I._viewComponents.Remove(component);
}
