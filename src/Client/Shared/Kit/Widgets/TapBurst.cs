/*
 * Plays a short burst from one clock: OnEnabled rewinds _time, OnFrame advances it by unscaled
 * time, and OnDraw derives the whole picture from it. After Length it draws nothing but stays
 * enabled, so its owner has to switch it off and on again for a replay.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>What a tap leaves on the screen for a moment: a ring and a few stars. It plays whenever it is switched on.</summary>
public sealed class TapBurst : Renderer
{
    const float Length = .4f;
    static readonly SKColor[] _colors = [Palette.Gold, Palette.Coral, Palette.Mint, SKColors.White, Palette.Gold];

    float _time;

    public TapBurst() => TakesHits = false;

    public override float Bleed => 120;

    public bool IsOver => _time >= Length;

    protected override void OnEnabled() => _time = 0;

    protected override void OnFrame()
    {
        if (!IsOver)
            Change(ref _time, _time + Time.UnscaledDelta);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (IsOver)
            return;
        // The burst spreads fast and then slows, while its opacity falls evenly. Halfway through,
        // far is .875 and left is half of alpha.
        var far = Ease.OutCubic.At(_time / Length);
        var left = (1 - _time / Length) * alpha;
        using var ring = Ink.Line(SKColors.White.Fade(.7f * left), 8 * (1 - far) + 1);
        canvas.DrawCircle(box.MidX, box.MidY, 14 + 34 * far, ring);
        for (var i = 0; i < _colors.Length; i++)
        {
            // The first star starts straight up, because y points down here.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / _colors.Length - MathF.PI / 2);
            using var star = Shape.Star(box.MidX + cos * (20 + 44 * far), box.MidY + sin * (20 + 44 * far), 11 * (1 - far * .6f));
            using var fill = Ink.Fill(_colors[i].Fade(left));
            canvas.DrawPath(star, fill);
        }
    }
}
