using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>The dashed frame around the selected decoration. Its line is equally thick however the decoration is scaled.</summary>
sealed class DecorationGuide : Renderer
{
    float _scale = 1;

    public DecorationGuide() => TakesHits = false;

    public float Scale
    {
        set => Change(ref _scale, value);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var round = 16 / _scale;
        using var rim = Ink.Line(Palette.Night.Fade(.55f * alpha), 9 / _scale);
        using var line = Ink.Line(SKColors.White.Fade(alpha), 4 / _scale);
        using var dashes = SKPathEffect.CreateDash([14 / _scale, 12 / _scale], 0);
        line.PathEffect = dashes;
        canvas.DrawRoundRect(box, round, round, rim);
        canvas.DrawRoundRect(box, round, round, line);
    }
}
