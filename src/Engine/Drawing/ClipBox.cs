using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Clips its descendants to its rectangle, both for drawing and for hit tests.</summary>
public sealed class ClipBox : Component
{
    /// <summary>Transparent at 0, opaque at 1.</summary>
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

    /// <summary>The corner radius of the clip rectangle.</summary>
    public float Radius { get; set; }

    /// <summary>The width of the fade at the left edge, which shows that the content continues there.</summary>
    public float FadeLeft { get; set; }
    public float FadeRight { get; set; }

    internal bool IsSoft => FadeLeft > 0 || FadeRight > 0;

    /// <param name="canvas">A layer that contains only the descendants, in this object's space.</param>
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
