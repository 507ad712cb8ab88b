using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>
/// The frame of units, seals and items: foil by rarity, a ground in the element's hue, the picture, the element's sign, and a level or
/// count at the foot. Empty parts are hidden. The pictures already have round corners, since clipping each would cost more than drawing it.
/// </summary>
public sealed class IconFrame : Graphic
{
    readonly Image _picture = new() { TakesHits = false };
    readonly Label _label = new("", Type.Tag);
    readonly Sticker _mark = new(Element.None, static (_, _) => { }, 8);
    readonly Stars _stars = new(0, 5, 20);
    Rarity _rarity;
    Element _element;
    bool _chosen;
    GrayOut _grayOut;

    public IconFrame(Sprite? picture = null, Rarity rarity = Rarity.R, Element element = Element.None)
    {
        this.Put(_picture.Named("Picture"), _label, _mark, _stars);
        Place.Resized += Fit;
        (Picture, Rarity, Element, LabelText, StarCount) = (picture, rarity, element, "", 0);
        Place.Sized(120, 120);
        _mark.Hidden(element == Element.None);
    }

    public Sprite? Picture
    {
        get => _picture.Sprite;
        set
        {
            _picture.Sprite = value;
            _picture.Enabled = value is not null;
        }
    }

    /// <summary>The image itself, for callers that load the picture by its address.</summary>
    public Image PictureImage => _picture;

    public Rarity Rarity
    {
        get => _rarity;
        set => Change(ref _rarity, value);
    }

    public Element Element
    {
        get => _element;
        set
        {
            Change(ref _element, value);
            _mark.Show(value, (c, r) => c.Mark(value, r.MidX, r.MidY, r.Width / 2));
            _mark.Object.Active = value != Element.None;
        }
    }

    /// <summary>"Lv.60" or "×3".</summary>
    public string LabelText
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            _label.Object.Active = value.Length > 0;
        }
    }

    /// <summary>The number of stars below the frame; 0 hides them.</summary>
    public int StarCount
    {
        get => _stars.Count;
        set
        {
            _stars.Count = value;
            _stars.Object.Active = value > 0;
        }
    }

    public bool Chosen
    {
        get => _chosen;
        set => Change(ref _chosen, value);
    }

    public GrayOut GrayOut
    {
        get => _grayOut;
        set
        {
            Change(ref _grayOut, value);
            (_picture.GrayOut, _mark.GrayOut) = (value, value);
        }
    }

    void Fit()
    {
        var size = Place.Size.X;
        _picture.Place.Stretch(size * .045f, size * .045f, size * .045f, size * .045f);
        _mark.Spot(size * .03f, size * .03f, size * .24f, size * .24f);
        _label.AtFoot(size);
        _stars.Place.Pin(.5f, 0).At(0, -size * .23f).Sized(size * .16f * 1.12f * 5, size * .16f);
    }

    public override float Bleed => 40;

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var (rarity, chosen) = (_rarity, _chosen);
        var ground = _element == Element.None ? rarity.Hue().Light(.5f) : _element.Hue();
        PictureCache.Draw(
            canvas,
            box,
            (rarity, ground, chosen, "icon"),
            26,
            (c, r) => c.Frame(r, rarity, ground, static () => { }, chosen),
            Color,
            alpha,
            _grayOut
        );
    }
}
