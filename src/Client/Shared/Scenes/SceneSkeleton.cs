using Mirel.MVRP;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Builds a scene's cameras, parents for the screen's objects, dialog layers and managers, then the first screen.</summary>
public static class SceneSkeleton
{
    public static void Build(Scene scene)
    {
        BuildEmpty(scene);
        scene.FindAny<SceneManager>()!.MakeFirstScreen(scene.Name);
    }

    /// <summary>Builds a scene without a screen, for callers that add something else.</summary>
    public static void BuildEmpty(Scene scene)
    {
        var (dialogs, guard) = (new DialogManager(), TapGuard());
        var managers = new SceneObject("Managers");
        managers.Add(new AudioSource());
        var sceneManager = new SceneManager { TapGuard = guard };
        foreach (var script in ScreenCatalog.Current.Plans.SelectMany(static p => p.MakeScripts()))
            sceneManager.Put(script);
        managers.Put(sceneManager, dialogs, new WebViewManager(), new Screenshot());
        managers.Put(SharedParts.BackKey.Make(), SharedParts.CallWatcher.Make());
        scene.Services = GameLifetimeScope.Configure(managers);

        // Add the world's camera first, which makes it the main one.
        scene.Place(new Camera().Named("Camera"));
        var backCamera = new Camera { Depth = -1 }.Named(DefineValue.BG_CAMERA_TAG);
        backCamera.Object.Tag = DefineValue.BG_CAMERA_TAG;
        scene.Place(backCamera);
        scene.Place(
            new Canvas { Mode = CanvasMode.Camera, Camera = backCamera }
                .With(new RegisterSceneParent(Mirel.MVRP.SceneManager.SceneParent.BGCanvas))
                .Named("BGCanvas")
        );
        scene.Place(new RegisterSceneParent(Mirel.MVRP.SceneManager.SceneParent.WorldCamera).Named("World"));
        scene.Place(Front("UICanvas", Layers.Screen).With(new RegisterSceneParent(Mirel.MVRP.SceneManager.SceneParent.UICanvas)));
        scene.Place(Front("TapGuard", Layers.TapGuard).Put(guard));
        scene.Place(managers);
    }

    /// <summary>Creates a canvas in front of the world, with an audio source for its components.</summary>
    internal static Canvas Front(string name, int order) =>
        new Canvas { SortingOrder = order }
            .With(new AudioSource())
            .Named(name);

    /// <summary>An invisible object that blocks taps while it is active.</summary>
    internal static SceneObject TapGuard()
    {
        var guard = new Image { Color = SKColors.Transparent }
            .Named("Guard")
            .Hidden();
        guard.Place.Stretch();
        return guard;
    }
}
