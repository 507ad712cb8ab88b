using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Title;

/// <summary>The title's menu, which can clear the cache if downloads are broken.</summary>
public sealed class MenuDialogModel : DialogModel
{
    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly ReactiveProperty<CACHE_CLEAR_STATE> _cacheClearedState = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.TitleMenu;

    public Observable<CACHE_CLEAR_STATE> CacheClearedStateObservable => _cacheClearedState;

    public CACHE_CLEAR_STATE CacheClearState
    {
        get => _cacheClearedState.Value;
        set => _cacheClearedState.Value = value;
    }

    /// <summary>Deletes all downloaded assets. Those on the screen stay intact.</summary>
    public async Task CacheClear()
    {
        _bgmPlayer.StopAndReleasePublic();
        AssetSystem.Current.UnloadBundles();
        CacheClearState = await AssetSystem.Current.ClearCache() ? CACHE_CLEAR_STATE.COMPLETE : CACHE_CLEAR_STATE.FAILED;
    }
}
