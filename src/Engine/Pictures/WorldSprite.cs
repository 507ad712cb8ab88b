using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Draws a sprite in the world. Its size comes from its pixels; layer, order and depth decide what it covers.</summary>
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

    /// <summary>The sprite's rectangle relative to the object, in world units, y up.</summary>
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
