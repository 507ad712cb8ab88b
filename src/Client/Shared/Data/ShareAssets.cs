/*
 * Holds sprites that are looked up by place, volume number or asset name. Each class takes its
 * sprites through the primary constructor, while the parameterless one passes a default set: drawn
 * plates for rankings and volumes, an empty list for the shop. Lookups return null when nothing
 * matches.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Backgrounds of the best places in a ranking.</summary>
public sealed class RankingShareAssets(IReadOnlyList<Sprite> rankingBorderBg, IReadOnlyList<Sprite> rankingBorderCellBg)
{
    /// <summary>
    /// Indexed by place from 0, so it needs a colour for each of the three sprites in the rows
    /// below.
    /// </summary>
    static readonly SKColor[] _medals = [Palette.Gold, new(0xFFC3CDE4), new(0xFFD79A6B)];

    public RankingShareAssets()
        : this(
            new SpriteRow(3, 960, 160, static (c, r, i) => c.Plate(r, "", _medals[i].Light(.3f), _medals[i])),
            new SpriteRow(3, 816, 96, static (c, r, i) => c.Plate(r, "", _medals[i].Light(.6f), _medals[i].Light(.2f)))
        ) { }

    /// <summary>
    /// Counts from 0: with the default three sprites, 3 or -1 gives null.
    /// </summary>
    public Sprite? GetRankingBorderBg(int index) => rankingBorderBg.ElementAtOrDefault(index);

    public Sprite? GetRankingBorderCellBg(int index) => rankingBorderCellBg.ElementAtOrDefault(index);
}

/// <summary>The signs of the seal volumes, which count from 1.</summary>
public sealed class SealVolumeAssets(IReadOnlyList<Sprite> sealVolumeSprites)
{
    public SealVolumeAssets()
        : this(new SpriteRow(20, 160, 64, static (c, r, i) => c.Plate(r, $"第{i + 1}弾", Palette.Coral, Palette.CoralDeep))) { }

    /// <summary>
    /// Volume 1 is at index 0. Volume 0 becomes -1 and gives null, as does 21 with the default 20
    /// sprites.
    /// </summary>
    public Sprite? GetVolumeSprite(int volume) => sealVolumeSprites.ElementAtOrDefault(volume - 1);
}

/// <summary>Backgrounds of the things sold for money.</summary>
public sealed class ShopShareAssets(IReadOnlyList<Sprite> paymentShopItemBg)
{
    public ShopShareAssets()
        : this([]) { }

    public Sprite? GetPaymentShopItemBg(string assetName) => paymentShopItemBg.FirstOrDefault(sprite => sprite.Name == assetName);
}
