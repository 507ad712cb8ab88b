/*
 * Draws a floating map effect, with balloons for a festive one and a star otherwise. The item
 * picture and the number stay empty until the presenter supplies them.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>A star or a bunch of balloons that floats over a map. If it counts an item, it shows the item and the number.</summary>
public sealed class MapEffectView : BaseView
{
    readonly Label _itemValueText = Ui.Text(Type.OnPicture with { Size = 34 });
    readonly Image _itemImage = new() { TakesHits = false, Enabled = false };

    public MapEffectView(bool isFestive)
    {
        var thing = isFestive ? new Sticker("map-balloons", PaintBalloons) : new Sticker("map-star", PaintStar);
        thing.TakesHits = false;
        _itemValueText.Place.At(0, -72).Sized(200, 48);
        // The item picture is a child of the star or balloons and bobs with them, while the number
        // is placed beside them in the view and keeps still.
        this.Put(thing.Sized(128, 128).Put(_itemImage.Sized(68, 68)).Bobbing(), _itemValueText).Sized(128, 128);
    }

    static void PaintStar(SKCanvas c, SKRect r) =>
        c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, Palette.Gold.Light(.6f), Palette.Gold), 7);

    static void PaintBalloons(SKCanvas c, SKRect r)
    {
        // The offsets count from the middle: at a width of 128 the balloons hang at 28, 100 and
        // 64. The middle one comes last, so it covers the inner edges of the others.
        foreach (var (x, y, hue) in new[] { (-36, 48, Palette.Mint), (36, 48, Palette.Gold), (0, 32, Palette.Coral) })
        {
            c.DrawLine(r.MidX + x, r.Top + y, r.MidX, r.Bottom, Ink.Line(SKColors.White, 3));
            c.Sticker(Shape.Oval(r.MidX + x, r.Top + y, 27, 32), Ink.Down(r, hue.Light(.4f), hue), 5, 3);
        }
    }

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void SetContent(string text) => _itemValueText.Text = text;

    public void SetItem(string assetName)
    {
        // The image starts disabled, so effects that count nothing show no empty picture.
        _itemImage.Enabled = true;
        SetImage(_itemImage, assetName).Forget();
    }
}
