using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>The title's picture: the one that the server names, or the one that the program brings along.</summary>
public sealed class BgView : BaseView
{
    readonly TitleBackground _defaultBackground = new("roofs");
    readonly SceneObject _backgroundParent = Ui.Layer("Downloaded");

    public BgView()
    {
        Place.Stretch();
        this.Put(_defaultBackground.Hidden(), _backgroundParent);
    }

    /// <summary>Tells every frame that the picture has come in. There once <see cref="ShowBackground"/> has ended.</summary>
    public Observable<Unit> OnEndAnimation { get; private set; } = Observable.Never<Unit>();

    /// <param name="assetName">Empty for the program's own.</param>
    public async Task ShowBackground(string assetName)
    {
        await Wait.NextFrame(Gone);
        var template = assetName.Length > 0 ? await LoadOrDoWithout(assetName) : null;
        // Asked again, the picture comes in once more instead of lying double.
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

    /// <summary>Without a word to the player: the message about a failed load leads to the title, which would fail again.</summary>
    async Task<ObjectTemplate?> LoadOrDoWithout(string assetName)
    {
        var address = assetName + AssetSuffix.Template;
        if (await AssetLoads.OrTell(address, AddressableLoader.Load<ObjectTemplate>(address, Gone), static () => { }) is not { } asset)
            return null;
        AddAsset(assetName, asset);
        return asset.Value;
    }
}
