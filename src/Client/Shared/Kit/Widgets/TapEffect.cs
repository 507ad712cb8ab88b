using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>The effect of a tap: a ring and a few stars, or one spark of a trail. It plays whenever it is enabled.</summary>
public sealed class TapEffect : Renderer
{
    const float Length = .4f;
    static readonly SKColor[] _colors = [Palette.Gold, Palette.Coral, Palette.Mint, SKColors.White, Palette.Gold];

    float _time;

    public TapEffect() => TakesHits = false;

    /// <summary>Which spark of a held finger's trail it is; 0 for the burst of the press itself.</summary>
    public int Spark { get; set; }
    public override float Bleed => Spark == 0 ? 120 : 48;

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
        var far = Ease.OutCubic.At(_time / Length);
        var left = (1 - _time / Length) * alpha;
        if (Spark > 0)
        {
            // The golden angle spreads any number of sparks evenly.
            DrawStar(Spark, Spark * 2.4f, 6 + 26 * far, 8 * (1 - far * .7f));
            return;
        }
        using var ring = Ink.Line(SKColors.White.Fade(.7f * left), 8 * (1 - far) + 1);
        canvas.DrawCircle(box.MidX, box.MidY, 14 + 34 * far, ring);
        for (var i = 0; i < _colors.Length; i++)
            DrawStar(i, i * MathF.Tau / _colors.Length - MathF.PI / 2, 20 + 44 * far, 11 * (1 - far * .6f));

        void DrawStar(int number, float angle, float distance, float radius)
        {
            var (sin, cos) = MathF.SinCos(angle);
            using var star = Shape.Star(box.MidX + cos * distance, box.MidY + sin * distance, radius);
            using var fill = Ink.Fill(_colors[number % _colors.Length].Fade(left));
            canvas.DrawPath(star, fill);
        }
    }
}
