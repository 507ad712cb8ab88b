/*
 * Finds a shop background by its exact, case-sensitive sprite name; after the parameterless
 * constructor the list is empty, so lookups return null.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Backgrounds of the things sold for money.</summary>
public sealed class ShopShareAssets(IReadOnlyList<Sprite> paymentShopItemBg)
{
    public ShopShareAssets()
        : this([]) { }

    public Sprite? GetPaymentShopItemBg(string assetName) => paymentShopItemBg.FirstOrDefault(sprite => sprite.Name == assetName);
}
