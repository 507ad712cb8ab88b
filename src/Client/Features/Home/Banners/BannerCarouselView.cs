using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>The visible part of the carousel, with a dot for each banner and a button that lists them all.</summary>
public sealed class BannerCarouselView : BaseView
{
    public const float Width = 340;
    public const float Height = 156;
    const float DotSize = 10;

    readonly SceneObject _bannerItemParent = Ui.Layer("Banners");
    readonly HorizontalGroup _itemCountIconParent = Ui.Row().Gap(8).Padded(12, 5).Fit();
    readonly Sticker _itemCountCurrentIcon = Dot(Palette.Gold);
    readonly CustomButton _listViewButton = Ui.IconButton(Sign.List, Act.Quiet, 48).Named("BannerList");

    public BannerCarouselView()
    {
        var viewPort = new ClipBox().Put(_bannerItemParent);
        viewPort.Place.Stretch();
        Drag = _bannerItemParent.Add(new Drag());
        // The dots and the button straddle the upper edge, to keep the picture free.
        var plate = new Sticker("banner-dots", static (c, r) => c.Sticker(Shape.Round(r, r.Height / 2), Ink.Fill(Palette.Night), 3, 2), 10);
        _itemCountIconParent.With(plate).Put(_itemCountCurrentIcon).Hidden().Place.Pin(1, 1).At(-48, 10);
        _listViewButton.Place.Pin(1, 1).At(10, 24);
        this.Put(viewPort, _itemCountIconParent, _listViewButton.Hidden()).Sized(Width, Height);
    }

    public Drag Drag { get; }
    public Observable<Unit> ListViewButtonObservable => _listViewButton.Clicked;

    /// <summary>How far the pointer has moved to the left.</summary>
    public float DragDiffX => Drag.DiffX;

    public BannerItemPresenter CreateBannerObj()
    {
        var banner = vInstantiate(ObjectTemplate.Of<BannerItemPresenter>(), _bannerItemParent).Get<BannerItemPresenter>()!;
        var place = banner.Place;
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0, .5f);
        banner.View.RiseWith(this);
        return banner;
    }

    /// <summary>Only the left carousel has a list.</summary>
    public void Initialize(bool isLeft) => _listViewButton.Object.Active = isLeft;

    public void CreateCountIcon(int count)
    {
        _itemCountIconParent.Object.Active = count > 0;
        for (var i = 1; i < count; i++)
            _itemCountIconParent.Put(Dot(Palette.Haze));
    }

    public void SetCurrentCount(int index) => _itemCountCurrentIcon.Object.SiblingIndex = index;

    static Sticker Dot(SKColor hue) => new Sticker((hue, "dot"), (c, r) => c.DrawOval(r, Ink.Fill(hue)), 2).Sized(DotSize, DotSize);
}
