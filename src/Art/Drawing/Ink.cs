/*
 * Builds a new antialiased SKPaint on each call, so a caller can change its own, as Letters does
 * when it adds an ImageFilter to a Line.
 */
namespace Tarvo.Art;

/// <summary>Creates paints.</summary>
public static class Ink
{
    public static SKPaint Fill(SKColor c) => new() { IsAntialias = true, Color = c };

    public static SKPaint Line(SKColor c, float width) =>
        new()
        {
            IsAntialias = true,
            Color = c,
            IsStroke = true,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };

    public static SKPaint Stitch(SKColor c, float width)
    {
        var p = Line(c, width);
        // Line's round caps lengthen each dash by half the width at both ends: at width 5, the gap
        // of 12 shrinks to 7.
        p.PathEffect = SKPathEffect.CreateDash([13, 12], 0);
        return p;
    }

    static SKPaint Of(SKShader shader) => new() { IsAntialias = true, Shader = shader };

    public static SKPaint Down(SKRect r, params SKColor[] colors) =>
        Of(SKShader.CreateLinearGradient(new(r.Left, r.Top), new(r.Left, r.Bottom), colors, SKShaderTileMode.Clamp));

    /// <summary>
    /// Runs diagonally, from the upper left corner to the lower right.
    /// </summary>
    public static SKPaint Across(SKRect r, params SKColor[] colors) =>
        Of(SKShader.CreateLinearGradient(new(r.Left, r.Top), new(r.Right, r.Bottom), colors, SKShaderTileMode.Clamp));

    public static SKPaint Glow(SKPoint at, float radius, params SKColor[] colors) =>
        Of(SKShader.CreateRadialGradient(at, radius, colors, SKShaderTileMode.Clamp));

    /// <summary>
    /// Blurs equally both ways, shifts only downwards and draws the source on top.
    /// </summary>
    public static SKImageFilter DropShadow(float far, float soft) => SKImageFilter.CreateDropShadow(0, far, soft, soft, Shadow);
}
