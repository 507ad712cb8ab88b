using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A window onto a ring of banners, with a dot for each, and a button that shows all of them.</summary>
public sealed class BannerCarouselView : BaseView
{
    public const float Width = 340;
    public const float Height = 156;
    const float DotSize = 16;

    readonly SceneObject _bannerItemParent = Ui.Layer("Banners");
    readonly HorizontalGroup _itemCountIconParent = Ui.Row();
    readonly List<Sticker> _dots = [];
    readonly CustomButton _listViewButton = Ui.IconButton(Sign.Menu, Act.Quiet, 52);

    public BannerCarouselView()
    {
        var viewPort = new ClipBox().Put(_bannerItemParent);
        viewPort.Place.Stretch();
        Drag = _bannerItemParent.Add(new Drag());
        (_itemCountIconParent.Spacing, _itemCountIconParent.ControlWidth, _itemCountIconParent.ControlHeight) = (8, false, false);
        _itemCountIconParent.Place.Pin(.5f, 0).At(0, 10).Sized(Width - 140, DotSize);
        _listViewButton.Place.Pin(1, 0).At(8, -8);
        this.Put(viewPort, _itemCountIconParent, _listViewButton).Sized(Width, Height);
    }

    public Drag Drag { get; }
    public Observable<Unit> ListViewButtonObservable => _listViewButton.Clicked;

    /// <summary>How far the finger moved to the left.</summary>
    public float DragDiffX => Drag.DiffX;

    public BannerItemPresenter CreateBannerObj()
    {
        var banner = vInstantiate(ObjectTemplate.Of<BannerItemPresenter>(), _bannerItemParent).Get<BannerItemPresenter>()!;
        var place = banner.Place;
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0, .5f);
        place.Size = new(Width, Height);
        return banner;
    }

    public void SetListButtonActive(bool isActive) => _listViewButton.Object.Active = isActive;

    public void CreateCountIcon(int count)
    {
        for (var i = 0; i < count && count > 1; i++)
        {
            var dot = new Sticker(false, static (c, r) => c.DrawOval(r, Ink.Fill(SKColors.White.WithAlpha(160))), 2).Sized(
                DotSize,
                DotSize
            );
            _dots.Add(dot);
            _itemCountIconParent.Put(dot);
        }
    }

    public void SetCurrentCount(int index)
    {
        for (var i = 0; i < _dots.Count; i++)
        {
            var color = i == index ? Palette.Coral : SKColors.White.WithAlpha(160);
            _dots[i].Show((color, "dot"), (c, r) => c.DrawOval(r, Ink.Fill(color)));
        }
    }
}
