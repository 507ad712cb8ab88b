using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A sprite that stands in the world: its size comes from its pixels, its place in the picture from layer, order and depth.</summary>
public sealed class WorldSprite : Graphic
{
    Sprite? _sprite;

    public WorldSprite() { }

    public WorldSprite(Sprite? sprite) => _sprite = sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set => Change(ref _sprite, value);
    }

    /// <summary>Where the sprite lies around the object, in world units, y up.</summary>
    public Box Bounds
    {
        get
        {
            if (_sprite is null)
                return default;
            var size = new Vector2(_sprite.Rect.Width, _sprite.Rect.Height) / _sprite.PixelsPerUnit;
            return new Box(-size * new Vector2(_sprite.Pivot.X, _sprite.Pivot.Y), size);
        }
    }

    public override float Bleed => Math.Max(Bounds.Width, Bounds.Height);

    public override bool IsHit(Vector2 local) => _sprite is not null && Bounds.Contains(local);

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_sprite is not null)
            canvas.DrawSprite(_sprite, Bounds.ToDrawing(), Color, alpha);
    }
}
