using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Draws a texture that isn't a sprite: a picture downloaded or drawn at run time. Transparent without a texture.</summary>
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
