/*
 * Builds one pass per effect over the same volumes and fixes their order. The film pass supplies
 * the paint, then DrawOver adds grain, flare and veils, so a veil also covers the grain and the
 * light. A changed weight or a jump of the grain asks the stage for a new picture.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Applies the effects of all volumes to the picture of its object: <c>scene.With(new PostProcessing(sepia, noise))</c>.</summary>
public sealed class PostProcessing : PictureFilter
{
    readonly Volume[] _volumes;
    readonly FilmPass _film;
    readonly NoisePass _noise;
    readonly FlarePass _flare;

    public PostProcessing(params Volume[] volumes)
    {
        (_volumes, _film, _noise, _flare) = (volumes, new(volumes), new(volumes), new(volumes));
        // A weight may change while the object is on no stage, and then there is nothing to
        // redraw.
        foreach (var volume in volumes)
            volume.Changed += () => Object.Stage?.Invalidate();
    }

    public override bool IsActive => Array.Exists(_volumes, static v => v.Weight > 0);
    protected override SKPaint? Paint => _film.Prepare();

    protected override void OnFrame()
    {
        if (_noise.Jump())
            Object.Stage!.Invalidate();
    }

    protected override void DrawOver(SKCanvas canvas, SKRect screen)
    {
        _noise.Execute(canvas, screen);
        _flare.Execute(canvas, screen);
        foreach (var volume in _volumes)
            if (volume is { Weight: > 0, Veil: { } veil })
            {
                // Veils aren't blended into one: each is drawn by its own weight, later ones over
                // earlier ones.
                using var paint = new SKPaint { Color = veil.Fade(Math.Min(1, volume.Weight)), BlendMode = SKBlendMode.SrcATop };
                canvas.DrawRect(screen, paint);
            }
    }

    protected override void OnDestroyed()
    {
        _film.Dispose();
        _noise.Dispose();
        _flare.Dispose();
    }
}
