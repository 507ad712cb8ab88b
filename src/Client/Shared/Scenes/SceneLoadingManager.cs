/*
 * Extends the base manager's steps so that the next screen's assets load before its scene does,
 * with one bar for both. LoadDestinationScene starts the model and polls it each frame, then hands
 * over to the base, whose progress passes through ProgressOf. An overlay shown there stays until
 * DestinationSceneActivation ends.
 */
using Mirel.MVRP;
using Tarvo.Model.Loading;
using Tarvo.View.Loading;

namespace Tarvo.Shared;

/// <summary>Runs the loading screen, and loads the assets that the next screen requires.</summary>
public sealed class SceneLoadingManager : Mirel.MVRP.SceneLoadingManager
{
    [Inject]
    readonly AssetLoaderModel _assetLoaderModel;

    public required AssetLoaderView View { get; init; }

    /// <summary>The scene itself counts as one more asset.</summary>
    float GetProgress(float sceneProgress = 0) =>
        (_assetLoaderModel.LoadedAssetCount + sceneProgress) / (_assetLoaderModel.RequiresLoadAssetPaths.Count + 1);

    protected override async Task LoadDestinationScene()
    {
        if (_assetLoaderModel.ShowOverlayLoading)
            OverlayLoadingManager.Show();
        _assetLoaderModel.StartLoading();
        while (_assetLoaderModel.NowLoading)
        {
            SetBar(GetProgress());
            await Wait.NextFrame(Gone);
        }
        await base.LoadDestinationScene();
    }

    protected override async Task DestinationSceneActivation()
    {
        try
        {
            await base.DestinationSceneActivation();
        }
        finally
        {
            // Runs even if activation throws, so that the overlay doesn't go on blocking the
            // player.
            if (_assetLoaderModel.ShowOverlayLoading)
                OverlayLoadingManager.Hide();
        }
    }

    /// <summary>
    /// Continues where the assets ended: with 3 of 3 loaded and the scene half done, (3 + 0.5) / 4
    /// = 0.875.
    /// </summary>
    protected override float ProgressOf(SceneLoad load) => GetProgress(load.Progress);

    protected override Task FadeInAnimation()
    {
        View.HasPicture = BGMode == LoadBGMode.BLACK;
        return base.FadeInAnimation();
    }

    protected override void SetBar(float progress)
    {
        base.SetBar(progress);
        View.SetProgress(progress);
    }
}
