namespace Mirel.Engine;

/// <summary>Widths of a sprite's edges, in pixels, which keep their size when the sprite is stretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all)
        : this(all, all, all, all) { }
}
