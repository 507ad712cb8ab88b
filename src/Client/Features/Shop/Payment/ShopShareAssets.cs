/*
 * Holds the card backgrounds and finds them by sprite name. The parameterless constructor paints a
 * single one and names it, so that GetPaymentShopItemBg can match it with a product's asset name;
 * an unknown name gives null, and the card then hides its background.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The backgrounds of products that are sold for money.</summary>
public sealed class ShopShareAssets(IReadOnlyList<Sprite> paymentShopItemBg)
{
    public ShopShareAssets()
        : this([Named("payment_bg", new SpriteRow(1, 331, 220, PaintRays)[0])]) { }

    static Sprite Named(string name, Sprite sprite)
    {
        sprite.Name = name;
        return sprite;
    }

    /// <summary>Paints the golden rays behind the goods.</summary>
    static void PaintRays(SKCanvas c, SKRect r, int index)
    {
        // The clip comes first, so that the gradient and the rays both end at the rounded corners.
        c.ClipPath(Shape.Round(r, 18), antialias: true);
        c.DrawRect(r, Ink.Down(r, Palette.Gold.Light(.75f), Palette.Gold.Light(.4f)));
        c.DrawPath(Shape.Rays(new(r.MidX, r.MidY), r.Width, 14), Ink.Fill(SKColors.White.Fade(.4f)));
    }

    public Sprite? GetPaymentShopItemBg(string assetName) => paymentShopItemBg.FirstOrDefault(sprite => sprite.Name == assetName);
}
