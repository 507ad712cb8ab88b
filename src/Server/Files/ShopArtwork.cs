/*
 * Registers the pictures of the shops: gem icons, signs, products, packs and the background of
 * packs. Icons and signs are ready-made kinds that the book paints, while heaps and the background
 * are drawn here on a canvas. For these, List gathers the contents, AddHeap arranges them by the
 * table of places, and Add wraps the drawing in an asset. The drawing waits in a delegate, so
 * listing paints nothing by itself.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Server.Content;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Files;

/// <summary>The shops' signs, and pictures of products and packs, as heaps of their contents.</summary>
sealed class ShopArtwork : IArtwork
{
    /// <summary>
    /// Serves as the label of every asset here, both those that the book paints and those that Add
    /// builds.
    /// </summary>
    const string Label = "Shop";

    /// <summary>The places in a heap, frontmost first: the centre as fractions of the picture, the size as one of its height.</summary>
    static readonly (float X, float Y, float Size)[][] _heaps =
    [
        [(.5f, .5f, .9f)],
        [(.64f, .56f, .72f), (.33f, .46f, .72f)],
        [(.5f, .62f, .7f), (.26f, .4f, .6f), (.74f, .4f, .6f)],
        [(.38f, .66f, .6f), (.66f, .66f, .6f), (.25f, .36f, .56f), (.76f, .34f, .56f)],
        [(.5f, .7f, .56f), (.24f, .66f, .5f), (.76f, .66f, .5f), (.36f, .36f, .52f), (.64f, .36f, .52f)],
        [(.5f, .72f, .52f), (.24f, .68f, .48f), (.76f, .68f, .48f), (.36f, .42f, .48f), (.64f, .42f, .48f), (.5f, .24f, .44f)],
        [
            (.5f, .56f, .74f),
            (.2f, .78f, .4f),
            (.8f, .78f, .4f),
            (.18f, .46f, .38f),
            (.82f, .46f, .38f),
            (.34f, .22f, .4f),
            (.66f, .22f, .4f),
        ],
    ];

    public void List(AssetBook book, GameWorld world)
    {
        foreach (var gem in new[] { Codes.FreeGem, Codes.PaidGem }.Select(world.Get<ItemMaster>))
            book.Picture(Label, $"icon_small_gem{(int)gem.Kind}_shop_a", ArtKind.ItemPlain, Subject(gem.Code));
        // Codes of shops count from 1, but the index from 0. A sign shows the currency, except
        // where that is the free gem or the shop has lanterns: then it shows the first item for
        // sale, so such a shop needs at least one.
        foreach (var (index, shop) in Shops.All.Index())
            book.Picture(
                Label,
                ShopContent.CodeOf(index + 1),
                ArtKind.ItemPlain,
                Subject(shop.Currency == Codes.FreeGem || shop.LanternsOf.Length > 0 ? shop.Goods[0].Item : shop.Currency)
            );
        foreach (var subscription in world.Rows<ItemMaster>().Where(item => item.Kind == Kind.Subscription))
            book.Picture(Label, subscription.AssetNameText, ArtKind.ItemPlain, Subject(subscription.Code));
        // The distinct prices of products that aren't packs form a scale, which decides below how
        // many gems a picture shows.
        var gemPrices = world.Rows<PaymentMaster>().Where(product => !product.IsPack).Select(product => product.Price).Distinct().ToList();
        foreach (var product in world.Rows<PaymentMaster>())
        {
            var rewards = world.Of<PaymentProductRewardItemMaster>(row => row.PaymentProductCode, product.Code);
            // This also holds for a product without reward rows, so the heap gets gems and is
            // never empty.
            var isGems = rewards.All(row => row.ItemCode is Codes.PaidGem or Codes.FreeGem);
            // A higher price shows more gems, whatever the real amount. With prices 100, 300 and
            // 500, the product at 300 has one cheaper step and shows 1 + 1 = 2 gems. AddHeap draws
            // at most seven.
            var gems = 1 + gemPrices.Count(price => price < product.Price);
            AddHeap(
                book,
                product.ProductAssetName,
                product.IsPack,
                [.. isGems ? Enumerable.Repeat(Thing(Codes.PaidGem), gems) : rewards.Select(row => Thing(row.ItemCode))]
            );
        }
        // These packs get no gem scale: they show their rewards in row order, the first one
        // frontmost. Each needs at least one reward row, or AddHeap finds no arrangement.
        foreach (var pack in world.Rows<ShopItemMaster>().Where(goods => goods.IsPack))
            AddHeap(
                book,
                pack.AssetName,
                true,
                [.. world.Of<ShopRewardItemMaster>(row => row.ShopItemCodeText, pack.Code).Select(row => Thing(row.ItemCode))]
            );
        Add(book, ShopContent.PackBackground, "mint with dots", 307, 176, PaintWrapping);

        ArtSubject Subject(string item) => GoodsArtwork.SubjectOf(world.Get<ItemMaster>(item), world);

        (ArtKind Kind, ArtSubject Who) Thing(string item) => (GoodsArtwork.PicturesOf(world.Get<ItemMaster>(item)).Plain, Subject(item));
    }

    /// <summary>
    /// Registers a heap of the given things, which must not be empty. Their order matters: the
    /// first ones get the front places, and those beyond the largest arrangement are left out.
    /// </summary>
    static void AddHeap(AssetBook book, string name, bool isWide, (ArtKind Kind, ArtSubject Who)[] things)
    {
        var (width, height) = isWide ? (360, 258) : (240, 240);
        // Takes the largest arrangement that the things can fill, which relies on the table being
        // sorted by length, from one to seven. Four things get four places; ten get seven, and Zip
        // drops the last three. With no things, Last throws.
        var spots = _heaps.Last(heap => heap.Length <= things.Length);
        // The recipe spells out places and contents, so that a change to either also changes the
        // asset's description.
        Add(book, name, $"heap {string.Join(' ', spots)} of {string.Join(' ', things)}", width, height, (canvas, _) =>
        {
            // Places are listed frontmost first, but later drawing covers earlier, so the heap is
            // painted from the back.
            foreach (var (thing, spot) in things.Zip(spots).Reverse())
            {
                using var picture = ArtWork.Paint(thing.Kind, thing.Who);
                var size = spot.Size * height;
                // The square is centred on its place. In a picture of 240 by 240, a single thing
                // has size .9 * 240 = 216 and reaches from 12 to 228.
                canvas.DrawImage(
                    picture,
                    SKRect.Create(spot.X * width - size / 2, spot.Y * height - size / 2, size, size),
                    new SKSamplingOptions(SKCubicResampler.Mitchell)
                );
            }
        });
    }

    static void PaintWrapping(SKCanvas canvas, SKRect box)
    {
        canvas.ClipPath(Shape.Round(box, 18), antialias: true);
        canvas.DrawRect(box, Ink.Down(box, Palette.Mint.Light(.7f), Palette.Mint.Light(.35f)));
        // Odd rows start half a step (22) further right, which staggers the dots. Both limits go
        // past the box so that dots cut by its edge appear too: at height 176 the last row lies at
        // 180, and its radius of 7 reaches back to 173.
        for (var row = 0; row * 30 < box.Height + 30; row++)
        for (var x = row % 2 * 22f; x < box.Width + 22; x += 44)
            canvas.DrawCircle(x, row * 30, 7, Ink.Fill(SKColors.White.Fade(.5f)));
    }

    /// <summary>
    /// The size and name become part of the recipe too. With the sizes used here, at most 360 * 258
    /// = 92,880 pixels, PicturePacker takes its path for small pictures.
    /// </summary>
    static void Add(AssetBook book, string name, string recipe, int width, int height, Action<SKCanvas, SKRect> paint) =>
        book.Add(new Asset(name + ".png", "sprite", [Label], $"{name} {width}x{height} {recipe}", () =>
            {
                using var surface = SKSurface.Create(new SKImageInfo(width, height));
                paint(surface.Canvas, new SKRect(0, 0, width, height));
                using var image = surface.Snapshot();
                return [(name + ".png", PicturePacker.Pack(image))];
            }) { Maker = Makers.Pictures });
}
