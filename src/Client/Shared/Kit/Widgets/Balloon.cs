using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>Something said. The tip of its tail is the object's position.</summary>
public sealed class Balloon : Graphic
{
    const float Tail = 22;

    readonly Label _label;
    readonly float _lean;

    /// <param name="lean">How far the bubble stands to the right of its tail.</param>
    public Balloon(string text, float size, float lean)
    {
        TakesHits = false;
        _lean = lean;
        _label = new Label(text, Type.Heading with { Size = size });
        _label.Place.Stretch(size * .6f, Tail, size * .6f, 0);
        this.Put(_label);
        Text = text;
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            var size = _label.FontSize;
            var width = _label.PreferredWidth + size * 2;
            Place.Pivot = new Vector2(.5f - _lean / width, 0);
            Place.Size = new Vector2(width, size * 2.3f + Tail);
        }
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var tip = -box.Left;
        PictureCache.Draw(
            canvas,
            box,
            (tip, "balloon"),
            26,
            (c, r) =>
            {
                var bubble = new SKRect(r.Left, r.Top, r.Right, r.Bottom - Tail);
                var tail = Shape.Make(b =>
                    b.AddPoly([new(tip - 16, bubble.Bottom - 4), new(tip, r.Bottom), new(tip + 16, bubble.Bottom - 4)], true)
                );
                c.Sticker(Shape.Round(bubble, bubble.Height / 2.2f).Plus(tail), Ink.Fill(Palette.Paper), 5, 4);
            },
            Color,
            alpha
        );
    }
}
