using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A speech bubble. Its position is the tip of its tail.</summary>
public sealed class Balloon : Graphic
{
    const float Tail = 22;

    readonly Label _label;
    readonly float _lean;

    /// <param name="lean">How far the bubble is shifted to the right of its tail.</param>
    public Balloon(string text, float size, float lean)
    {
        TakesHits = false;
        _lean = lean;
        _label = new Label(text, Type.Heading with { Size = size });
        this.Put(_label);
        Text = text;
    }

    /// <summary>Whether the tail is at the left end, for a speaker beside the bubble. Takes effect with the next text.</summary>
    public bool PointsLeft { get; init; }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            var size = _label.FontSize;
            var width = _label.PreferredWidth + size * 2;
            var (left, below) = PointsLeft ? (Tail, 0f) : (0f, Tail);
            _label.Place.Stretch(left + size * .6f, below, size * .6f, 0);
            Place.Pivot = PointsLeft ? new(0, .5f) : new(.5f - _lean / width, 0);
            Place.Size = new Vector2(left + width, size * 2.3f + below);
        }
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var tip = -box.Left;
        PictureCache.Draw(
            canvas,
            box,
            (tip, PointsLeft, "balloon"),
            26,
            (c, r) =>
            {
                var bubble = PointsLeft ? r with { Left = r.Left + Tail } : r with { Bottom = r.Bottom - Tail };
                SKPoint[] corners = PointsLeft
                    ? [new(bubble.Left + 10, r.MidY - 14), new(r.Left, r.MidY), new(bubble.Left + 10, r.MidY + 14)]
                    : [new(tip - 16, bubble.Bottom - 4), new(tip, r.Bottom), new(tip + 16, bubble.Bottom - 4)];
                var tail = Shape.Make(b => b.AddPoly(corners, true));
                c.Sticker(Shape.Round(bubble, bubble.Height / 2.2f).Plus(tail), Ink.Fill(Palette.Paper), 5, 4);
            },
            Color,
            alpha
        );
    }
}
