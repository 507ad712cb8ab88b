using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>What shines behind a seal that is looked at: rays in its element's colour, turning slowly.</summary>
sealed class SealGround : Renderer
{
    const float Radius = 420;
    const int Rays = 12;
    readonly SKPaint _light;
    readonly SKPath _rays;
    float _turn;

    /// <summary>Neither turns nor shows its colour: the seal isn't known yet.</summary>
    public bool IsStill { get; set; }

    public SealGround(Element element)
    {
        TakesHits = false;
        Place.Sized(Radius * 2, Radius * 2);
        var hue = element.Hue();
        _light = Ink.Glow(new SKPoint(0, 0), Radius, hue.Light(.5f).Fade(.9f), hue.Fade(.4f), hue.Fade(0));
        _rays = Shape.Make(b =>
        {
            for (var i = 0; i < Rays; i++)
            {
                var (from, to) = (i * MathF.Tau / Rays, (i + .5f) * MathF.Tau / Rays);
                b.AddPoly([new(0, 0), At(from), At(to)], true);
            }
        });

        static SKPoint At(float angle) => new(MathF.Cos(angle) * Radius, MathF.Sin(angle) * Radius);
    }

    protected override void OnFrame() => Change(ref _turn, IsStill ? 0 : (_turn + Time.UnscaledDelta * 6) % 360);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        _light.Color = SKColors.White.Fade(IsStill ? alpha * .4f : alpha);
        canvas.Save();
        canvas.Translate(box.MidX, box.MidY);
        canvas.RotateDegrees(_turn);
        canvas.DrawPath(_rays, _light);
        canvas.Restore();
    }

    protected override void OnDestroyed()
    {
        _light.Dispose();
        _rays.Dispose();
    }
}
