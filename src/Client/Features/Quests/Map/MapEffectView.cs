using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>A star that floats over a map; one that counts something shows the thing and its number.</summary>
public sealed class MapEffectView : BaseView
{
    readonly Label _itemValueText = Ui.Text(Type.OnPicture with { Size = 34 });
    readonly Image _itemImage = new() { TakesHits = false, Enabled = false };

    public MapEffectView()
    {
        var star = new Sticker("map-star", static (c, r) =>
            c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, Palette.Gold.Light(.6f), Palette.Gold), 7)
        )
        {
            TakesHits = false,
        };
        _itemValueText.Place.At(0, -72).Sized(200, 48);
        this.Put(star.Sized(128, 128).Put(_itemImage.Sized(68, 68)).Bobbing(), _itemValueText).Sized(128, 128);
    }

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void SetContent(string text) => _itemValueText.Text = text;

    public void SetItem(string assetName)
    {
        _itemImage.Enabled = true;
        SetImage(_itemImage, assetName).Forget();
    }
}
