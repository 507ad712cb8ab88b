/*
 * Runs the loads of a screen change: when the model reports that loading has started,
 * AddCacheAssets starts one AddCacheAsset for each path, and each hands its result back to the
 * model.
 */
using Tarvo.Model.Loading;
using Tarvo.View.Loading;

namespace Tarvo.Presenter.Loading;

/// <summary>Loads the assets that the next screen requires, while the loading screen shows the progress.</summary>
public sealed class AssetLoaderPresenter : Component
{
    const int MAX_CONCURRENT_LOAD_NUM = 20;

    [Inject]
    readonly AssetLoaderModel _model;

    readonly AssetLoaderView _view;
    int _concurrentLoadNum;

    public AssetLoaderPresenter(AssetLoaderView view) => (_view = view).Object.Add(this);

    protected override void OnCreated()
    {
        // Subscribe before the model's StartLoading: the observable skips the value it holds at
        // that time.
        _model.OnNowLoadingObservable.Where(static now => now).Subscribe(_ => AddCacheAssets().Forget()).AddTo(this);
        if (!_model.DrawTips)
            return;
        _view.CreateTips().Show(_model.TargetEventCode);
        _model.SetTargetEventCode("");
    }

    async Task AddCacheAssets()
    {
        foreach (var path in _model.RequiresLoadAssetPaths)
        {
            // AddCacheAsset raises the count before its first await, so this check already
            // includes the loads just started. With 20 running, the next path waits until one
            // ends.
            if (_concurrentLoadNum >= MAX_CONCURRENT_LOAD_NUM)
                await Wait.Until(() => _concurrentLoadNum < MAX_CONCURRENT_LOAD_NUM, Gone);
            Log.Info("AddCacheAsset: " + path);
            AddCacheAsset(path).Forget();
        }
    }

    async Task AddCacheAsset(string assetPath)
    {
        _concurrentLoadNum++;
        var asset = await _view.AddCacheAsset(assetPath);
        _model.AddLoadedAssetPaths(assetPath, asset);
        _concurrentLoadNum--;
    }
}
