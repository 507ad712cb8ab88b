using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A part that can be seen. An object has one at most.</summary>
public abstract class Renderer : Component
{
    int _layer,
        _order;

    /// <summary>For things that stand in the world, outside any canvas.</summary>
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

    /// <summary>Whether pointers meet it.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Asked after the part itself whether a point of the world counts as a hit: for taps that follow an outline.</summary>
    public Func<Vector2, bool>? HitFilter { get; set; }

    /// <summary>How far the picture may reach beyond the rectangle; what lies wholly outside the screen isn't drawn.</summary>
    public virtual float Bleed => 64;

    /// <summary>All that the picture may cover, given its rectangle; y points down.</summary>
    protected internal virtual SKRect Covered(SKRect box) => SKRect.Inflate(box, Bleed, Bleed);

    /// <summary>Nothing can be seen through the rectangle, as long as the groups around it are opaque as well.</summary>
    internal virtual bool IsOpaque => false;

    /// <summary>Draws into the rectangle; y points down, the origin is the pivot. The alpha of all groups around it is to be multiplied in.</summary>
    protected internal abstract void OnDraw(SKCanvas canvas, SKRect box, float alpha);

    /// <summary>Whether a point of its own space counts as a hit; filters decide otherwise.</summary>
    public virtual bool IsHit(Vector2 local) => Place.Box.Contains(local);

    /// <summary>Stores a value that can be seen; the same value again costs nothing.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }

    protected void Repaint() => Invalidate();

    /// <summary>Looks different from the last picture, though it may stand where it stood.</summary>
    internal bool HasChanged;
    internal Seen Seen;
}
