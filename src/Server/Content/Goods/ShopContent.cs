/*
 * Turns the lists in Shops into the tables of shops, goods, daily finds, prices and restocks. Fill
 * goes through the shops in order, since a shop's place gives its number and code, and hands each
 * entry to AddGoods or AddFind, which both end with AddPrice. Goods that return with a fair or
 * have days of their own also get a restock row. Shops of fairs are then linked to their fair:
 * lantern stalls inside the loop, the others after it from Shops.OfFairs.
 */
using Reset = Tarvo.Data.Enum.Shared.ShopEnum.ResetKindType;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of <see cref="Shops"/>.</summary>
sealed class ShopContent : IContent
{
    public const string PackBackground = "shop_bg_pack";
    /// <summary>
    /// Shops puts both lanterns into one pack for the night market, and Fill makes their item rows.
    /// The code already begins with "item_", so PictureOf leaves it as it is.
    /// </summary>
    public const string YellowLantern = "item_shop_lantern_1";
    public const string WhiteLantern = "item_shop_lantern_2";

    /// <summary>
    /// Takes the number of the shop, which starts at 1, and not its place in Shops.All: 3 gives
    /// shop_0003.
    /// </summary>
    public static string CodeOf(int shop) => $"shop_{shop:D4}";

    /// <summary>Players' purchases are saved under this code, so it depends on what is sold, and not on the place on the shelf.</summary>
    public static string CodeOf(int shop, Shops.Goods goods) => $"{CodeOf(shop)}_{goods.Item}{(goods.Price == 0 ? "_free" : "")}";

    public void Fill(Tables tables)
    {
        foreach (var (shopIndex, shop) in Shops.All.Index())
        {
            var shopCode = CodeOf(shopIndex + 1);
            tables.Add(
                new ShopMaster
                {
                    Code = shopCode,
                    Name = shop.Name,
                    SortOrder = shopIndex + 1,
                    AssetName = shopCode,
                }
            );
            foreach (var (index, goods) in shop.Goods.Index())
            {
                // The same code ties together the rows for item, reward, price, offer and restock.
                // The first shop has training tickets both free and for 15 gems; the ending for
                // free goods keeps them apart. The free ones are fifth in the list but get the
                // order 0, and the others keep 6.
                var code = CodeOf(shopIndex + 1, goods);
                // Free goods come first.
                AddGoods(tables, code, shopCode, shop, goods, goods.Price == 0 ? 0 : index + 1);
                // FairOf gives null for a shop without a fair, so ComesWithFair may be set only in
                // shops that have LanternsOf or a row in Shops.OfFairs.
                if (goods.ComesWithFair)
                    AddRestock(tables, code, Fairs.DaysOf(Shops.FairOf(shopIndex + 1)!));
                // Uses the same code as the restock above, so goods should have ComesWithFair or
                // Days, but not both.
                if (goods.Days is { } days)
                    AddRestock(tables, code, days);
            }

            if (shop.LanternsOf.Length > 0)
                FairContent.AddContent(tables, shop.LanternsOf, EventContentsMaster.KIND.BuffShop, shopCode);
            // Finds are numbered on from the goods: the first shop has seven goods, so its finds
            // get 8 to 15. "_find_" keeps their codes apart from those of goods with the same
            // item, as the prices of both go into one table.
            foreach (var (index, goods) in shop.Finds.Index())
                AddFind(tables, $"{shopCode}_find_{goods.Item}", shopCode, shop, goods, shop.Goods.Length + index + 1);
        }

        tables.Add(
            Lantern(YellowLantern, "黄色い小提灯", ItemMaster.ITEM_KIND.QuestRevisedAgility, "敏捷性"),
            Lantern(WhiteLantern, "白い小提灯", ItemMaster.ITEM_KIND.QuestRevisedCriticalRatio, "会心率")
        );
        // Lantern stalls are not in this list, as the loop has linked them already. The list holds
        // shop numbers, hence the - 1 for the place.
        foreach (var (fair, shop) in Shops.OfFairs)
            FairContent.AddContent(tables, fair, EventContentsMaster.KIND.Shop, CodeOf(shop), Shops.All[shop - 1].Name);
    }

    /// <summary>A fair has only one item of each kind, so these raise what the lanterns of its quests don't.</summary>
    static ItemMaster Lantern(string code, string name, ItemMaster.ITEM_KIND kind, string helps) =>
        ItemRows.Of(
            code,
            name,
            kind,
            $"夜市のクエストで、ユニットの{helps}が上がる。イベントが終わると消える。",
            CharmContent.StatusOf(Fairs.NightMarket),
            1,
            isShown: false
        );

    static void AddGoods(Tables tables, string code, string shopCode, Shops.Shop shop, Shops.Goods goods, int order)
    {
        // Unlimited goods have nothing to renew, but Renewed is Daily unless set, so a Stock of 0
        // overrides it with None.
        tables.Add(
            new ShopItemMaster
            {
                Code = code,
                ShopCode = shopCode,
                DisplayName = goods.Name,
                Quantity = goods.Amount,
                Stock = goods.Stock,
                IsPack = goods.More.Length > 0,
                AssetName = goods.More.Length > 0 ? "pack_" + code : PictureOf(goods.Item),
                BackgroundAssetName = goods.More.Length > 0 ? PackBackground : "",
                SortOrder = order,
                ResetKind = goods.Stock == 0 ? Reset.None : goods.Renewed,
            }
        );
        tables.Add(
            new ShopRewardItemMaster
            {
                Code = code,
                ShopItemCodeText = code,
                ItemCode = goods.Item,
                ItemAmount = goods.Amount,
            }
        );
        // The main item has the bare code, so the others count from 2: in the star set the ten
        // tickets end in _2 and the 300 free gems in _3.
        tables.Add(
            goods.More.Select(
                (more, place) =>
                    new ShopRewardItemMaster
                    {
                        Code = $"{code}_{place + 2}",
                        ShopItemCodeText = code,
                        ItemCode = more.Item,
                        ItemAmount = more.Amount,
                    }
            )
        );
        // Ordinary goods get no row. Goods may have one for being popular alone, and then have no
        // dates.
        if (goods.IsHot || goods.Days is not null)
            tables.Add(
                new ShopOffer
                {
                    Code = code,
                    IsHot = goods.IsHot,
                    BeginningAt = tables.From(goods.Days),
                    EndAt = tables.To(goods.Days),
                }
            );
        AddPrice(tables, code, shop, goods);
    }

    /// <summary>
    /// Counts the period before from the start of this one: if Weeks is 4, DayBefore is 28 days
    /// earlier.
    /// </summary>
    static void AddRestock(Tables tables, string code, Days days)
    {
        var day = days.Begin(tables.Week).GameDay();
        tables.Add(
            new ShopRestock
            {
                Code = code,
                Day = day,
                DayBefore = day.AddDays(-7 * days.Weeks),
            }
        );
    }

    /// <summary>Adds goods that may be offered for a day, at random.</summary>
    static void AddFind(Tables tables, string code, string shopCode, Shops.Shop shop, Shops.Goods goods, int order)
    {
        // Stock and renewal are fixed here at one a day. Of the goods, only name, item, amount and
        // price are used; Stock, Renewed, More, Days and the marks have no effect on a find.
        tables.Add(
            new ShopRandomItemMaster
            {
                Code = code,
                ShopCode = shopCode,
                DisplayName = goods.Name,
                Quantity = goods.Amount,
                Stock = 1,
                AssetName = PictureOf(goods.Item),
                SortOrder = order,
                ResetKind = Reset.Daily,
            }
        );
        tables.Add(
            new ShopRandomRewardItemMaster
            {
                Code = code,
                ShopRandomItemCode = code,
                ItemCode = goods.Item,
                ItemAmount = goods.Amount,
            }
        );
        AddPrice(tables, code, shop, goods);
    }

    static string PictureOf(string item) => item.StartsWith("item_", StringComparison.Ordinal) ? item : "item_" + item;

    /// <summary>
    /// Goods and finds share this table, with the currency taken from the shop. Free goods get a
    /// row too, with the amount 0.
    /// </summary>
    static void AddPrice(Tables tables, string code, Shops.Shop shop, Shops.Goods goods) =>
        tables.Add(
            new ShopCurrencyMaster
            {
                Code = code,
                ShopItemCode = code,
                ItemCode = shop.Currency,
                ItemAmount = goods.Price,
            }
        );
}
