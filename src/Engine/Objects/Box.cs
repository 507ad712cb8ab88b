using System.Numerics;

namespace Mirel.Engine;

/// <summary>A rectangle with y up: its lower left corner and its size.</summary>
public readonly record struct Box(Vector2 Min, Vector2 Size)
{
    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;
    public float Width => Size.X;
    public float Height => Size.Y;

    public bool Contains(Vector2 p) => p.X >= Min.X && p.Y >= Min.Y && p.X <= Max.X && p.Y <= Max.Y;

    /// <summary>The same rectangle for a canvas whose y points down.</summary>
    public SkiaSharp.SKRect ToDrawing() => new(Min.X, -Max.Y, Max.X, -Min.Y);
}
