using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>The title's background: the one that the server names, or the program's own.</summary>
public sealed class BgView : BaseView
{
    readonly TitleBackground _defaultBackground = new("roofs");
    readonly SceneObject _backgroundParent = Ui.Layer("Downloaded");

    public BgView()
    {
        Place.Stretch();
        this.Put(_defaultBackground.Hidden(), _backgroundParent);
    }

    /// <summary>Sends in every frame after the background has come in. Set when <see cref="ShowBackground"/> completes.</summary>
    public Observable<Unit> OnEndAnimation { get; private set; } = Observable.Never<Unit>();

    /// <param name="assetName">Empty for the program's own.</param>
    public async Task ShowBackground(string assetName)
    {
        await Wait.NextFrame(Gone);
        var template = assetName.Length > 0 ? await LoadOrDoWithout(assetName) : null;
        // This may be called again: remove the old background first, or there would be two.
        _backgroundParent.DestroyAllChildren();
        _defaultBackground.Object.Active = false;
        template?.Copy(_backgroundParent);
        _defaultBackground.Object.Active = template is null;
        var animator = _backgroundParent.GetInChildren<Animator>() ?? _defaultBackground.Get<Animator>()!;
        if (template is not null && !animator.Has(TitleBackground.Entry))
        {
            OnEndAnimation = Watch.EveryFrame();
            return;
        }
        OnEndAnimation = animator.StateUpdated.Where(static now => now.Is(TitleBackground.Entry) && now.Time > 1).AsUnitObservable();
    }

    /// <summary>Loads the background silently: a message about a failure would lead to the title, which would fail again.</summary>
    async Task<ObjectTemplate?> LoadOrDoWithout(string assetName)
    {
        var address = assetName + AssetSuffix.Template;
        if (await AssetLoads.OrTell(address, AddressableLoader.Load<ObjectTemplate>(address, Gone), static () => { }) is not { } asset)
            return null;
        AddAsset(assetName, asset);
        return asset.Value;
    }
}
