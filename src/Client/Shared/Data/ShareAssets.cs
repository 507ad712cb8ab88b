using Mirel.Engine;

namespace Tarvo.Data.Container;

/// <summary>Backgrounds of the best places in a ranking.</summary>
public sealed class RankingShareAssets(IReadOnlyList<Sprite> rankingBorderBg, IReadOnlyList<Sprite> rankingBorderCellBg)
{
    public Sprite? GetRankingBorderBg(int index) => rankingBorderBg.ElementAtOrDefault(index);

    public Sprite? GetRankingBorderCellBg(int index) => rankingBorderCellBg.ElementAtOrDefault(index);
}

/// <summary>The signs of the seal volumes, which count from 1.</summary>
public sealed class SealVolumeAssets(IReadOnlyList<Sprite> sealVolumeSprites)
{
    public Sprite? GetVolumeSprite(int volume) => sealVolumeSprites.ElementAtOrDefault(volume - 1);
}

/// <summary>Backgrounds of the things sold for money.</summary>
public sealed class ShopShareAssets(IReadOnlyList<Sprite> paymentShopItemBg)
{
    public Sprite? GetPaymentShopItemBg(string assetName) => paymentShopItemBg.FirstOrDefault(sprite => sprite.Name == assetName);
}
