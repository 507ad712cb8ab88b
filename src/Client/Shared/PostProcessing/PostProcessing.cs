using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Lays the effects of all volumes over the picture of its object: <c>scene.With(new PostProcessing(sepia, noise))</c>.</summary>
public sealed class PostProcessing : PictureFilter
{
    const int GrainSize = 256;
    const float GrainsASecond = 18;
    static SKShader? _grains;

    readonly Volume[] _volumes;
    readonly SKPaint _film = new();
    readonly SKPaint _over = new();
    Film _shown = Film.Off;
    int _grain;

    public PostProcessing(params Volume[] volumes)
    {
        _volumes = volumes;
        foreach (var volume in volumes)
            volume.Changed += () => Object.Stage?.Invalidate();
    }

    public override bool IsActive => Array.Exists(_volumes, static v => v.Weight > 0);

    T Blend<T>(T start, Func<Volume, T?> part, Func<T, T, float, T> mix)
        where T : class
    {
        foreach (var volume in _volumes)
            if (volume.Weight > 0 && part(volume) is { } found)
                start = mix(start, found, Math.Min(1, volume.Weight));
        return start;
    }

    Noise CurrentNoise => Blend(Noise.Off, static v => v.Noise, static (a, b, t) => a.To(b, t));

    /// <summary>Grains jump from place to place.</summary>
    protected override void OnFrame()
    {
        var grain = (int)(Time.UnscaledNow * GrainsASecond);
        if (grain == _grain || !IsActive || !CurrentNoise.IsActive())
            return;
        _grain = grain;
        Object.Stage!.Invalidate();
    }

    protected override SKPaint? Paint
    {
        get
        {
            var film = Blend(Film.Off, static v => v.Film, static (a, b, t) => a.To(b, t));
            if (!film.IsActive())
                return null;
            if (film == _shown)
                return _film;
            _shown = film;
            Span<float> matrix = stackalloc float[20];
            film.Fill(matrix);
            var old = _film.ColorFilter;
            _film.ColorFilter = SKColorFilter.CreateColorMatrix(matrix);
            old?.Dispose();
            return _film;
        }
    }

    protected override void DrawOver(SKCanvas canvas, SKRect screen)
    {
        if (CurrentNoise is { NoiseScale: > 0 and var scale })
        {
            var random = new Random(_grain);
            using var grains = (_grains ??= Grains()).WithLocalMatrix(
                SKMatrix.CreateScaleTranslation(2, 2, random.Next(GrainSize), random.Next(GrainSize))
            );
            Cover(canvas, screen, grains, SKBlendMode.SrcATop, Math.Min(1, scale) * .5f);
        }
        var flare = Blend(Flare.Off, static v => v.Flare, static (a, b, t) => a.To(b, t));
        if (flare.ParaSize > 0)
            Shine(canvas, screen, flare.ParaPosition, flare.ParaSize, flare.ParaColor, new SKColorF(1, 1, 1), SKBlendMode.Multiply);
        if (flare.FlareSize > 0)
            Shine(canvas, screen, flare.FlarePosition, flare.FlareSize, flare.FlareColor, new SKColorF(0, 0, 0), SKBlendMode.Plus);
        foreach (var volume in _volumes)
            if (volume is { Weight: > 0, Veil: { } veil })
                Cover(canvas, screen, null, SKBlendMode.SrcATop, Math.Min(1, volume.Weight), veil);
    }

    void Shine(SKCanvas canvas, SKRect screen, System.Numerics.Vector2 at, float size, SKColorF inner, SKColorF outer, SKBlendMode mode)
    {
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(screen.Width * at.X, screen.Height * (1 - at.Y)),
            screen.Height * size,
            [(SKColor)inner, (SKColor)outer],
            SKShaderTileMode.Clamp
        );
        Cover(canvas, screen, light, mode, 1);
    }

    void Cover(SKCanvas canvas, SKRect screen, SKShader? shader, SKBlendMode mode, float alpha, SKColor? color = null)
    {
        (_over.Shader, _over.BlendMode, _over.Color) = (shader, mode, (color ?? SKColors.White).Fade(alpha));
        canvas.DrawRect(screen, _over);
        _over.Shader = null;
    }

    static SKShader Grains()
    {
        var random = new Random(1);
        using var picture = new SKBitmap(GrainSize, GrainSize);
        for (var y = 0; y < GrainSize; y++)
        for (var x = 0; x < GrainSize; x++)
        {
            var light = (byte)(random.Next(2) * 255);
            picture.SetPixel(x, y, new SKColor(light, light, light, (byte)random.Next(160)));
        }
        return SKShader.CreateBitmap(picture, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    protected override void OnDestroyed()
    {
        _film.Dispose();
        _over.Dispose();
    }
}
