/*
 * Builds the loading screen in its constructor: Ground, and over it a picture layer with the
 * backdrop, the tips panel, the travel bar and the percentage. The tips panel starts hidden.
 * CreateTips activates it at alpha 0 and returns the tips, after which ShowTips reveals the panel
 * or HideTips switches it off. The presenter also loads its assets through this view.
 */
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View.Loading;

/// <summary>The loading screen: a night sky, a tip to read, and two travellers on the progress bar.</summary>
public sealed class AssetLoaderView : BaseView
{
    readonly SceneObject _picture;
    readonly Panel _tipsPanel = Ui.Panel("旅のこぼれ話");
    readonly CanvasGroup _tipsGroup = new();
    readonly SceneObject _tipsParent = new("Tips");
    readonly SceneObject _seals = new("Seals");
    readonly TravelBar _bar = new(walks: false);
    readonly Label _percent = Ui.Text(Type.OnPicture with { Size = 36, Color = Palette.Gold }, "", TextAlign.MiddleRight);

    public AssetLoaderView()
    {
        Place.Stretch();
        Ground.Place.Stretch();
        _tipsParent.Place.Stretch(64, 40, 64, 252);
        _seals.Place.Stretch();
        // The places centre the seals in the panel's width of 1000, with 176 on either side and 72
        // between them.
        _seals.Put(
            Ui.Seal(4, Element.Blue, Rarity.SR, 168).Spot(176, 70, 168, 168),
            Ui.Seal(7, Element.Green, Rarity.SSR, 168).Spot(416, 70, 168, 168),
            Ui.Seal(18, Element.Yellow, Rarity.UR, 168).Spot(656, 70, 168, 168)
        );
        _tipsPanel.Put(_seals);
        _tipsPanel.Object.Put(_tipsParent);
        _tipsPanel.Object.Add(_tipsGroup);
        _picture = Ui.Layer(
            "Picture",
            Ui.Backdrop("clouds starless", 17, .89f, .7f, .8f),
            _tipsPanel.Hidden().OnScreen(460, 136, 1000, 536, LayoutAlign.MiddleCenter),
            _bar.OnScreen(360, 930, 1200, 30, LayoutAlign.LowerCenter),
            Ui.Text(Type.OnPicture with { Size = 30 }, "星を並べています…", TextAlign.MiddleLeft)
                .OnScreen(360, 980, 800, 48, LayoutAlign.LowerCenter),
            _percent.OnScreen(1360, 980, 200, 48, LayoutAlign.LowerCenter)
        );
        Object.Put(Ground, _picture);
    }

    /// <summary>The coloured background.</summary>
    public Image Ground { get; } = new();

    /// <summary>False for a plain cover.</summary>
    public bool HasPicture
    {
        // Switches only the picture layer, so Ground stays as the cover.
        set => _picture.Active = value;
    }

    /// <summary>0 to 1.</summary>
    public void SetProgress(float progress)
    {
        _bar.Value = progress;
        // The cast cuts off the fraction, so .999 still shows 99%.
        _percent.Text = $"{(int)(Math.Clamp(progress, 0, 1) * 100)}%";
    }

    /// <summary>
    /// Adds a label on each call and removes none, so a second text would lie over the first. It
    /// leaves the alpha alone: after CreateTips, the text can't be seen until ShowTips.
    /// </summary>
    internal void ShowTip(string text)
    {
        _tipsPanel.Object.Active = true;
        _tipsParent.Put(Ui.Text(Type.Question, text).Placed(static p => p.Stretch()));
    }

    /// <summary>The panel stays invisible until <see cref="ShowTips"/>, since the tip's picture may have to be loaded first.</summary>
    public ILoadingTips CreateTips()
    {
        _tipsPanel.Object.Active = true;
        _tipsGroup.Alpha = 0;
        return SharedParts.LoadingTips.Copy<ILoadingTips>(_tipsParent);
    }

    /// <summary>
    /// Restores only the alpha, so it relies on CreateTips having activated the panel.
    /// </summary>
    public void ShowTips() => _tipsGroup.Alpha = 1;

    /// <summary>Hides the panel, as long as the game doesn't know any tips.</summary>
    public void HideTips() => _tipsPanel.Object.Active = false;

    /// <summary>
    /// Hides the seals and gives their space to the tip: the area of _tipsParent grows from 872 by
    /// 244 to 988 by 556.
    /// </summary>
    public void MakeRoomForPicture()
    {
        _seals.Active = false;
        _tipsPanel.Place.Sized(1060, 632);
        _tipsParent.Place.Stretch(36, 32, 36, 44);
    }

    public Task<AddressableLoader.IDisposableAsset<object>?> AddCacheAsset(string assetPath) => AssetLoads.LoadOrTell(assetPath, Gone);
}
