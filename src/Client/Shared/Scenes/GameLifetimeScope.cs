using Microsoft.Extensions.DependencyInjection;

namespace Tarvo.Shared;

/// <summary>Provides a scene's managers to all components created in it. Models aren't included: they live for the whole run.</summary>
static class GameLifetimeScope
{
    /// <param name="managers">The parent of all managers. Not on the stage yet: components get their dependencies on entering it.</param>
    public static IServiceProvider Configure(SceneObject managers)
    {
        var builder = new ServiceCollection();
        Register<SceneManager>();
        Register<DialogManager>();
        Register<WebViewManager>();
        builder.AddSingleton(static _ => ScreenCatalog.Current.Get<ITutorialManager>());
        Register<Screenshot>();
        return builder.BuildServiceProvider();

        void Register<T>()
            where T : Component =>
            builder.AddSingleton(
                managers.GetInChildren<T>(inactive: true) ?? throw new InvalidOperationException($"The scene has no {typeof(T).Name}.")
            );
    }
}
