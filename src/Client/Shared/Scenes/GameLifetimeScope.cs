using Microsoft.Extensions.DependencyInjection;

namespace Tarvo.Shared;

/// <summary>Offers the managers of one scene to all parts that are made in it. Models aren't here: they live for the whole run.</summary>
static class GameLifetimeScope
{
    /// <param name="managers">The object that holds them all, not on the stage yet: parts are filled when they enter it.</param>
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
