using SkiaSharp;

namespace Tarvo.Kit;

/// <summary>Something that code draws: once for each size, after that it is only copied.</summary>
public sealed class Sticker : Graphic
{
    object _what;
    Action<SKCanvas, SKRect> _draw;
    GrayOut _grayOut;
    readonly float _margin;

    /// <param name="what">Equal for equal pictures: a tuple or record of all that shapes them, the size excepted.</param>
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

    /// <summary>Below 1 for glows and rays, which need few pixels; above 1 for what is shown enlarged.</summary>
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
