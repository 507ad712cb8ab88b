using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A renderer with a colour of its own: a text or a picture.</summary>
public abstract class Graphic : Renderer
{
    SKColorF _color = new(1, 1, 1);

    public SKColorF Color
    {
        get => _color;
        set => Change(ref _color, value);
    }

    public float Alpha
    {
        get => _color.Alpha;
        set => Color = _color.WithAlpha(value);
    }
}
