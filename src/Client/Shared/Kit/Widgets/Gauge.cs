/*
 * Draws a dark track and, nested in an inset child, a coloured fill whose right anchor is the
 * value. Setting Value only moves that anchor; the layout turns it into a width, and the fill
 * clips its picture to it. RunTo goes through the same setter, so animated steps are limited to
 * the range too.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A bar that shows an amount: mint for HP and growth, gold for something precious or nearly full, coral for danger.</summary>
public sealed class Gauge : Graphic
{
    const float Inset = 2;

    /// <summary>
    /// The track minus its inset. The fill is anchored to this and not to the gauge, so a value of
    /// 1 ends exactly at the inner edge.
    /// </summary>
    readonly SceneObject _room = new("Room");
    readonly GaugeFill _fill;
    float _value;

    public Gauge(float value = 0, SKColor? hue = null)
    {
        TakesHits = false;
        _fill = new GaugeFill { Hue = hue ?? Palette.Mint };
        _room.Place.Stretch(Inset, Inset, Inset, Inset);
        (_fill.Place.AnchorMin, _fill.Place.AnchorMax, _fill.Place.Pivot) = (Vector2.Zero, new Vector2(0, 1), new Vector2(0, .5f));
        this.Put(_room.Put(_fill));
        Value = value;
    }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            // Math.Clamp lets NaN through, so a ratio of 0 / 0 is caught first and shows as empty;
            // 1.3 becomes 1.
            _value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            _fill.Place.AnchorMax = new Vector2(_value, 1);
        }
    }

    public SKColor Hue
    {
        get => _fill.Hue;
        set => _fill.Hue = value;
    }

    /// <summary>The filled part, for sliders, which resize it themselves.</summary>
    internal SceneObject Fill => _fill;

    /// <summary>Animates the gauge to a new value.</summary>
    public ValueTween<float> RunTo(float value, float seconds) => Tweens.To(() => Value, v => Value = v, value, seconds).With(Object);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(
            canvas,
            box,
            "gauge",
            6,
            static (c, r) =>
            {
                c.DrawPath(Shape.Round(r.Grow(3), r.Height), Ink.Fill(SKColors.White));
                c.DrawPath(Shape.Round(r, r.Height), Ink.Fill(Palette.Night));
            },
            Color,
            alpha
        );

    sealed class GaugeFill : Graphic
    {
        SKColor _hue;

        public GaugeFill() => TakesHits = false;

        public SKColor Hue
        {
            get => _hue;
            set => Change(ref _hue, value);
        }

        protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
        {
            // Without this, the minimum width below would show a dot for a value of 0.
            if (box.Width <= 0)
                return;
            // The picture spans the whole room whatever the value, so the shine stays in place
            // while only the clip moves.
            var full = SKRect.Create(box.Left, box.Top, Math.Max(box.Height, Object.Parent!.Place.Size.X), box.Height);
            // At least as wide as high, to keep the ends round: in a room of 200 by 6, a value of
            // .01 gives a width of 2, drawn as a circle of 6.
            var part = SKRect.Create(box.Left, box.Top, Math.Max(box.Height, box.Width), box.Height);
            var saved = canvas.Save();
            using var edge = new SKRoundRect(part, part.Height / 2);
            canvas.ClipRoundRect(edge, antialias: true);
            // The key must hold whatever Paint reads besides its rectangle, which is the hue.
            PictureCache.Draw(canvas, full, (_hue, "gauge"), 0, Paint, Color, alpha);
            canvas.RestoreToCount(saved);
        }

        void Paint(SKCanvas c, SKRect r)
        {
            c.DrawRect(r, Ink.Down(r, _hue.Light(.25f), _hue.Deep(.08f)));
            var (end, y) = (r.Height * .6f, r.Top + r.Height * .28f);
            c.DrawLine(r.Left + end, y, r.Right - end, y, Ink.Line(SKColors.White.Fade(.5f), r.Height * .16f));
        }
    }
}
