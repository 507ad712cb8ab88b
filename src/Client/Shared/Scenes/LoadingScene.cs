/*
 * Puts one view on a front canvas and gives it the CanvasGroup and the SceneLoadingManager, which
 * refers back to both. The canvas enters the scene last, when all of these are already connected.
 */
using Tarvo.Presenter.Loading;
using Tarvo.View.Loading;

namespace Tarvo.Shared;

/// <summary>Covers everything while one scene replaces another.</summary>
static class LoadingScene
{
    public static void Build(Scene scene)
    {
        var (view, cover) = (new AssetLoaderView(), new CanvasGroup());
        _ = new AssetLoaderPresenter(view);
        view.With(cover)
            .With(
                new SceneLoadingManager
                {
                    View = view,
                    LoadingScreenCanvasGroup = cover,
                    LoadBGImage = view.Ground,
                }
            );
        scene.Place(SceneSkeleton.Front("Loading", Layers.LoadingScene).Put(view));
    }
}
