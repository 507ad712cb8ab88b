using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>Shows which part of a list is visible, and can be dragged. Hidden if the whole list is visible.</summary>
public sealed class ScrollBar(ScrollView scroll) : Graphic, IPointerDown, IDrag
{
    const float Reach = 16;

    float _from,
        _part = 1,
        _held;

    Place View => (scroll.Viewport ?? scroll.Object).Place;

    /// <summary>Extends the hit area to both sides, since the bar is thin.</summary>
    public override bool IsHit(System.Numerics.Vector2 local)
    {
        var box = Place.Box;
        return _part < 1 && local.X >= box.Min.X - Reach && local.X <= box.Max.X + Reach && local.Y >= box.Min.Y && local.Y <= box.Max.Y;
    }

    protected override void OnAfterFrame()
    {
        var whole = scroll.Content?.Place.Size.Y ?? 0;
        var part = whole <= View.Size.Y + 1 ? 1 : Math.Max(.08f, View.Size.Y / whole);
        Change(ref _part, part);
        Change(ref _from, Math.Clamp(1 - scroll.NormalizedPosition.Y, 0, 1) * (1 - part));
    }

    /// <summary>The thumb moves with the pointer from where it was grabbed. A press beside it centres it there.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        _held = ShareAt(e) - _from;
        if (_held < 0 || _held > _part)
            _held = _part / 2;
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        scroll.StopMovement();
        scroll.NormalizedPosition = scroll.NormalizedPosition with
        {
            Y = 1 - Math.Clamp((ShareAt(e) - _held) / Math.Max(.01f, 1 - _part), 0, 1),
        };
    }

    float ShareAt(PointerEvent e) => (Place.Box.Max.Y - Place.ToLocal(e.Position).Y) / Math.Max(1, Place.Box.Height);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_part >= 1)
            return;
        Bar(canvas, box, Palette.Haze.Fade(.35f * alpha));
        Bar(canvas, SKRect.Create(box.Left, box.Top + box.Height * _from, box.Width, box.Height * _part), Palette.Gold.Fade(alpha));
    }

    static void Bar(SKCanvas canvas, SKRect box, SKColor color)
    {
        using var paint = Ink.Fill(color);
        canvas.DrawRoundRect(box, box.Width / 2, box.Width / 2, paint);
    }
}
