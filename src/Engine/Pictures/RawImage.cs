using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A texture in a rectangle, for pictures that are no sprites: downloaded or drawn at run time. It is clear until it has one.</summary>
public sealed class RawImage : Graphic
{
    Texture? _texture;

    public Texture? Texture
    {
        get => _texture;
        set => Change(ref _texture, value);
    }

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_texture is not null)
            canvas.DrawTexture(_texture, box, Color, alpha);
    }
}
