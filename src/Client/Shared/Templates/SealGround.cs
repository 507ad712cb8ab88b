using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>The background of a seal that the player looks at: slowly rotating rays in its element's colour.</summary>
sealed class SealGround : Renderer
{
    const float Radius = 420;
    const int Rays = 12;
    readonly SKPaint _light;
    readonly SKPaint _dimLight;
    readonly SKPath _rays;
    float _turn;

    /// <summary>Whether the rays are grey and don't rotate, since the player doesn't have the seal.</summary>
    bool _isStill;

    public SealGround(Element element)
    {
        TakesHits = false;
        Place.Sized(Radius * 2, Radius * 2);
        var hue = element.Hue();
        _light = Ink.Glow(new SKPoint(0, 0), Radius, hue.Light(.5f).Fade(.9f), hue.Fade(.4f), hue.Fade(0));
        _dimLight = Ink.Glow(new SKPoint(0, 0), Radius, Palette.Haze.Fade(.4f), Palette.Haze.Fade(.2f), Palette.Haze.Fade(0));
        _rays = Shape.Rays(default, Radius, Rays);
    }

    /// <summary>Works for any kind of ground: if the player doesn't have the seal, its ground is grey and doesn't move.</summary>
    public static void SetOwned(SceneObject ground, bool isOwned)
    {
        foreach (var image in ground.GetAllInChildren<GrayOutImage>(inactive: true))
            image.EnableGrayOut(!isOwned);
        foreach (var animator in ground.GetAllInChildren<Animator>(inactive: true))
            animator.Speed = isOwned ? 1 : 0;
        foreach (var rays in ground.GetAllInChildren<SealGround>(inactive: true))
            rays.Change(ref rays._isStill, !isOwned);
    }

    /// <summary>Scales a ground to this size. Grounds are made for a seal that fills the screen.</summary>
    public static void Fit(SceneObject ground, float size)
    {
        var own = ground.Place.Size;
        var scale = own is { X: > 0, Y: > 0 } ? size / Math.Min(own.X, own.Y) : 1;
        ground.Place.LocalScale = new(scale, scale, 1);
    }

    protected override void OnFrame() => Change(ref _turn, _isStill ? 0 : (_turn + Time.UnscaledDelta * 6) % 360);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var light = _isStill ? _dimLight : _light;
        light.Color = SKColors.White.Fade(alpha);
        canvas.Save();
        canvas.Translate(box.MidX, box.MidY);
        canvas.RotateDegrees(_turn);
        canvas.DrawPath(_rays, light);
        canvas.Restore();
    }

    protected override void OnDestroyed()
    {
        _light.Dispose();
        _dimLight.Dispose();
        _rays.Dispose();
    }
}
