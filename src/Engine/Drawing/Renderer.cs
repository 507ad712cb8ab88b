using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A component that draws something. An object has at most one.</summary>
public abstract class Renderer : Component
{
    int _layer,
        _order;

    /// <summary>For objects in the world, outside any canvas.</summary>
    public int SortingLayer
    {
        get => _layer;
        set => Change(ref _layer, value);
    }

    public int SortingOrder
    {
        get => _order;
        set => Change(ref _order, value);
    }

    /// <summary>Whether it takes part in hit tests.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>A further hit test after the renderer's own, with a point in the world: for taps that follow an outline.</summary>
    public Func<Vector2, bool>? HitFilter { get; set; }

    /// <summary>How far the picture may extend beyond the rectangle. A picture that is entirely off screen isn't drawn.</summary>
    public virtual float Bleed => 64;

    /// <summary>The area that the picture may cover, given the rectangle; y points down.</summary>
    protected internal virtual SKRect Covered(SKRect box) => SKRect.Inflate(box, Bleed, Bleed);

    /// <summary>Whether the rectangle is opaque, provided that the groups around it are.</summary>
    internal virtual bool IsOpaque => false;

    /// <summary>Draws into the rectangle, with the origin at the pivot and y down. Multiply in the alpha of the groups around it.</summary>
    protected internal abstract void OnDraw(SKCanvas canvas, SKRect box, float alpha);

    /// <summary>Whether a point in the object's own space is a hit. <see cref="HitFilter"/> can still refuse it.</summary>
    public virtual bool IsHit(Vector2 local) => Place.Box.Contains(local);

    /// <summary>Sets a visible property. Setting the same value again costs nothing.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }

    protected void Repaint() => Invalidate();

    /// <summary>Whether it looks different from the last picture, even in the same place.</summary>
    internal bool HasChanged;
    internal Seen Seen;
}
