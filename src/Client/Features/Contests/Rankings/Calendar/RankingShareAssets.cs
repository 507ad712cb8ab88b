/*
 * Supplies the background sprites for ranking borders, looked up by the border's index. The
 * parameterless constructor draws both sets, large and cell-sized, from one table of hues, so the
 * two always match in colour.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Backgrounds of the borders of a ranking, the best first.</summary>
public sealed class RankingShareAssets(IReadOnlyList<Sprite> rankingBorderBg, IReadOnlyList<Sprite> rankingBorderCellBg)
{
    /// <summary>
    /// The position is the border's index, and the length sets how many sprites each row has. Seven
    /// hues serve the indices 0 to 6.
    /// </summary>
    static readonly SKColor[] _hues =
    [
        Palette.Gold,
        new(0xFFC3CDE4),
        new(0xFFD79A6B),
        Palette.Coral,
        Palette.Mint,
        Element.Blue.Hue(),
        Element.Purple.Hue(),
    ];

    public RankingShareAssets()
        : this(new SpriteRow(_hues.Length, 1116, 210, Ground), new SpriteRow(_hues.Length, 376, 256, Ground)) { }

    static void Ground(SKCanvas c, SKRect r, int border) =>
        c.DrawPath(Shape.Round(r.Grow(-2), 20), Ink.Down(r, _hues[border].Light(.7f), _hues[border].Light(.3f)));

    /// <summary>
    /// Returns null outside the range, such as for -1 or 7, and MyRankingOverallView hides its
    /// image in that case.
    /// </summary>
    public Sprite? GetRankingBorderBg(int index) => rankingBorderBg.ElementAtOrDefault(index);

    public Sprite? GetRankingBorderCellBg(int index) => rankingBorderCellBg.ElementAtOrDefault(index);
}
