using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A count or a word such as NEW on the corner of something. An empty one hides.</summary>
public sealed class Badge : Graphic, ISizeSource
{
    readonly Label _label = new("", Type.Heading with { Size = 24, Color = SKColors.White });

    public Badge(string text = "")
    {
        TakesHits = false;
        _label.Place.Stretch();
        this.Put(_label);
        Text = text;
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Place.Size = new Vector2(PreferredSize(0), 42);
            Object.Active = value.Length > 0;
        }
    }

    /// <summary>Coral calls for attention; other hues only inform.</summary>
    public SKColor Hue { get; set; } = Palette.Coral;

    /// <summary>Hidden for 0, "99+" above 99.</summary>
    public int Count
    {
        set =>
            Text =
                value <= 0 ? ""
                : value > 99 ? "99+"
                : value.ToString();
    }

    public float PreferredSize(int axis) => axis == 1 ? 42 : Math.Max(42, _label.PreferredWidth + 24);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(canvas, box, ("badge", Hue), 24, (c, r) => c.Sticker(Shape.Round(r, 21), Ink.Fill(Hue), 4, 2), Color, alpha);
}
