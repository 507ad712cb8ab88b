using SkiaSharp;

namespace Tarvo.Kit;

/// <summary>A picture drawn by code: once for each size, and copied after that.</summary>
public sealed class Sticker : Graphic
{
    object _what;
    Action<SKCanvas, SKRect> _draw;
    GrayOut _grayOut;
    readonly float _margin;

    /// <param name="what">The cache key: a tuple or record of everything that affects the picture, except for its size.</param>
    /// <param name="draw">Draws into the box, whose upper left corner is (0, 0); y points down.</param>
    /// <param name="margin">How far rim and shadow reach beyond the box.</param>
    public Sticker(object what, Action<SKCanvas, SKRect> draw, float margin = 28)
    {
        (_what, _draw, _margin) = (what, draw, margin);
        TakesHits = false;
    }

    public GrayOut GrayOut
    {
        get => _grayOut;
        set => Change(ref _grayOut, value);
    }

    /// <summary>The resolution relative to the window's: below 1 for glows and rays, above 1 for enlarged pictures.</summary>
    public float Fineness { get; init; } = 1;

    public override float Bleed => _margin;

    /// <summary>Shows another picture; the same one again costs nothing.</summary>
    public void Show(object what, Action<SKCanvas, SKRect> draw)
    {
        _draw = draw;
        Change(ref _what, what);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) =>
        PictureCache.Draw(canvas, box, _what, _margin, _draw, Color, alpha, _grayOut, Fineness);
}
