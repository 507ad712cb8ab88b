using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A cell that can be chosen; the chosen one has a coral edge.</summary>
public sealed class Card : Graphic
{
    bool _chosen;
    SKColor? _tint;

    public bool Chosen
    {
        get => _chosen;
        set => Change(ref _chosen, value);
    }

    /// <summary>The colour that the paper shades into: a hint of gold if something is done, of coral if something is missing.</summary>
    public SKColor? Tint
    {
        get => _tint;
        set => Change(ref _tint, value);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var (chosen, tint) = (_chosen, _tint);
        PictureCache.Draw(canvas, box, (chosen, tint, "card"), 26, (c, r) => c.Card(r, chosen, tint), Color, alpha);
    }
}
