using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Backgrounds of the best places in a ranking.</summary>
public sealed class RankingShareAssets(IReadOnlyList<Sprite> rankingBorderBg, IReadOnlyList<Sprite> rankingBorderCellBg)
{
    /// <summary>
    /// Ordered by place: index 0 is gold. Both rows below draw three sprites by this index, so
    /// their count must not exceed this length.
    /// </summary>
    static readonly SKColor[] _medals = [Palette.Gold, new(0xFFC3CDE4), new(0xFFD79A6B)];

    public RankingShareAssets()
        : this(
            new SpriteRow(3, 960, 160, static (c, r, i) => c.Plate(r, "", _medals[i].Light(.3f), _medals[i])),
            new SpriteRow(3, 816, 96, static (c, r, i) => c.Plate(r, "", _medals[i].Light(.6f), _medals[i].Light(.2f)))
        ) { }

    /// <summary>
    /// The index counts from zero; a negative one or one past the end gives null, so with three
    /// sprites index 3 has no background.
    /// </summary>
    public Sprite? GetRankingBorderBg(int index) => rankingBorderBg.ElementAtOrDefault(index);

    public Sprite? GetRankingBorderCellBg(int index) => rankingBorderCellBg.ElementAtOrDefault(index);
}
