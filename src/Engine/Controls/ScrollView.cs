using System.Numerics;
using R3;

namespace Mirel.Engine;

/// <summary>A view of larger content that the player scrolls by dragging or with the wheel. Ignores the time scale.</summary>
public class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IPointerDown, IWheel
{
    /// <summary>The share of the speed that is left after a second of coasting.</summary>
    const float Friction = 0.135f;
    const float Elasticity = 0.1f;
    const float WheelStep = 120;

    readonly Signal<Vector2> _moved = new();
    Vector2 _velocity,
        _dragStart,
        _contentStart,
        _last;
    bool _dragging;

    /// <summary>The object that scrolls. Anchor it to the viewport's upper left, or stretch it along an axis that doesn't scroll.</summary>
    public SceneObject? Content { get; set; }

    /// <summary>The visible area; null for the object itself.</summary>
    public SceneObject? Viewport { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Inertia { get; set; } = true;

    /// <summary>Whether the content can be dragged past its ends and springs back.</summary>
    public bool Elastic { get; set; } = true;

    public Vector2 Velocity => _velocity;

    /// <summary>Whether there is more content than the view shows.</summary>
    public bool HasMore => Allowed(Range) != Vector2.Zero;

    /// <summary>The normalised position after each move.</summary>
    public Observable<Vector2> Moved => _moved;

    Place View => (Viewport ?? Object).Place;

    /// <summary>How far the content can be moved on each axis.</summary>
    Vector2 Range => Content is null ? Vector2.Zero : Vector2.Max(Vector2.Zero, Content.Place.Size - View.Size);

    /// <summary>The distance of the view from the content's left and top.</summary>
    Vector2 Offset
    {
        get
        {
            if (Content is null)
                return Vector2.Zero;
            var (view, box) = (View.Box, Content.Place.Box);
            var at = Content.Place.LocalPosition;
            return new(view.Min.X - (at.X + box.Min.X), at.Y + box.Max.Y - view.Max.Y);
        }
        set
        {
            var moved = value - Offset;
            if (Content is not null && moved != Vector2.Zero)
                Content.Place.AnchoredPosition += new Vector2(-moved.X, moved.Y);
        }
    }

    /// <summary>x: 0 left, 1 right. y: 1 top, 0 bottom. Constant (0 and 1) on an axis on which the content fits.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (range, offset) = (Range, Offset);
            return new(range.X > 0 ? offset.X / range.X : 0, range.Y > 0 ? 1 - offset.Y / range.Y : 1);
        }
        set
        {
            Offset = new(Horizontal ? value.X * Range.X : Offset.X, Vertical ? (1 - value.Y) * Range.Y : Offset.Y);
            Tell();
        }
    }

    public void StopMovement() => _velocity = Vector2.Zero;

    void Tell()
    {
        if (Offset == _last)
            return;
        _last = Offset;
        _moved.Send(NormalizedPosition);
    }

    public void OnPointerDown(PointerEvent e) => StopMovement();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        _dragging = true;
        (_dragStart, _contentStart) = (Local(e.PressPosition), Offset);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!_dragging)
            return;
        var moved = Local(e.Position) - _dragStart;
        var wanted = Along(_contentStart + new Vector2(-moved.X, moved.Y));
        var inside = Inside(wanted);
        Offset = Elastic ? new(Rubber(wanted.X, inside.X, View.Size.X), Rubber(wanted.Y, inside.Y, View.Size.Y)) : inside;
    }

    public void OnEndDrag(PointerEvent e)
    {
        // On a slow machine, a whole flick can happen within one frame.
        if (Offset != _before)
            Measure();
        _dragging = false;
        if (e.IsCutOff)
            StopMovement();
    }

    public virtual void OnWheel(PointerEvent e)
    {
        StopMovement();
        var way = Vertical ? new Vector2(0, -e.Wheel) : new(-e.WheelToStart, 0);
        Offset = Inside(Offset + Allowed(way * WheelStep));
    }

    Vector2 Local(Vector2 screen) => View.ToLocal(screen);

    /// <summary>Leaves an axis that doesn't scroll where it is now: the window may have been resized since the drag began.</summary>
    Vector2 Along(Vector2 offset) => new(Horizontal ? offset.X : Offset.X, Vertical ? offset.Y : Offset.Y);

    /// <summary>Clamps the offset to the content's ends. Leaves an axis that doesn't scroll as it is.</summary>
    Vector2 Inside(Vector2 offset)
    {
        var inside = Vector2.Clamp(offset, Vector2.Zero, Range);
        return new(Horizontal ? inside.X : offset.X, Vertical ? inside.Y : offset.Y);
    }

    Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    /// <summary>The further out, the harder to pull.</summary>
    static float Rubber(float wanted, float inside, float view)
    {
        var over = wanted - inside;
        return over == 0 ? inside : inside + Math.Sign(over) * (1 - 1 / (Math.Abs(over) * 0.55f / Math.Max(1, view) + 1)) * view;
    }

    Vector2 _before;

    protected internal override void OnAfterFrame()
    {
        var seconds = Time.UnscaledDelta;
        if (Content is null || seconds <= 0)
            return;
        if (_dragging)
            Measure();
        else
            Roll(Math.Min(seconds, 0.1f));
        _before = Offset;
        Tell();
    }

    void Measure()
    {
        var (seconds, moved) = (Time.UnscaledDelta, Allowed(Offset - _before));
        _velocity = Inertia && seconds > 0 ? Vector2.Lerp(_velocity, moved / seconds, Math.Min(1, seconds * 10)) : Vector2.Zero;
    }

    void Roll(float seconds)
    {
        var (offset, inside) = (Offset, Inside(Offset));
        if (offset == inside && _velocity == Vector2.Zero)
            return;
        _velocity *= MathF.Pow(Friction, seconds);
        if (_velocity.LengthSquared() < 1)
            _velocity = Vector2.Zero;
        var next = offset + _velocity * seconds;
        if (offset != inside)
        {
            // Beyond an end: spring back, whatever the speed was.
            next = Vector2.Lerp(offset, inside, 1 - MathF.Pow(0.5f, seconds / Elasticity * 3));
            _velocity = Vector2.Zero;
            if (Vector2.DistanceSquared(next, inside) < 0.25f)
                next = inside;
        }
        else if (!Elastic)
            next = Inside(next);
        Offset = next;
    }
}
