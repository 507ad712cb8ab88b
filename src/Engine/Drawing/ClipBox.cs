using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Shows and hits what is below it only within its rectangle.</summary>
public sealed class ClipBox : Component
{
    /// <summary>From nothing at 0 to everything at 1.</summary>
    static readonly SKPaint _fade = new()
    {
        BlendMode = SKBlendMode.DstIn,
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0),
            new SKPoint(1, 0),
            [SKColors.Transparent, SKColors.Black],
            SKShaderTileMode.Clamp
        ),
    };

    /// <summary>Corners of the cut.</summary>
    public float Radius { get; set; }

    /// <summary>How far from the left edge things begin to fade, for what goes on beyond it.</summary>
    public float FadeLeft { get; set; }
    public float FadeRight { get; set; }

    internal bool IsSoft => FadeLeft > 0 || FadeRight > 0;

    /// <param name="canvas">Holds a layer with nothing but what is below this, in this object's space.</param>
    internal void Fade(SKCanvas canvas, SKRect box)
    {
        Fade(canvas, box, box.Left, FadeLeft);
        Fade(canvas, box, box.Right, -FadeRight);
    }

    static void Fade(SKCanvas canvas, SKRect box, float edge, float way)
    {
        if (way == 0)
            return;
        canvas.Save();
        canvas.Translate(edge, box.Top);
        canvas.Scale(way, box.Height);
        canvas.DrawRect(0, 0, 1, 1, _fade);
        canvas.Restore();
    }
}
