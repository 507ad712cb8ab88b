/*
 * Turns the fixed list of shops into table rows when Fill runs. Each shop gives one ShopMaster
 * row, and each of its goods gives three: the offer, what the buyer receives and what it costs.
 * Codes are built from places in the list, so they tie the rows together and also depend on the
 * order of entries.
 */
namespace Tarvo.Server.Content;

/// <summary>What is on the shelves.</summary>
sealed class ShopContent : IContent
{
    sealed record Shop(string Name, Goods[] Goods);

    /// <summary>
    /// Amount is what one purchase gives and Price what it costs in Currency. Name is shown as
    /// written, so a "×500" in it has to be kept equal to Amount by hand.
    /// </summary>
    sealed record Goods(string Name, string Item, int Amount, string Currency, int Price, int Stock);

    static readonly Shop[] _shops =
    [
        new(
            "桟橋のよろず屋",
            [
                new("銅のしおり ×500", Codes.UnitCoin, 500, Codes.FreeGem, 20, 10),
                new("わざ覚え書き ×10", Codes.SkillNote, 10, Codes.FreeGem, 30, 5),
                new("焼きたてパン", Codes.StaminaBread, 1, Codes.FreeGem, 40, 3),
                new("めくりチケット", Codes.GachaTicket, 1, Codes.FreeGem, 100, 5),
            ]
        ),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (shopIndex, shop) in _shops.Index())
        {
            var shopCode = $"shop_{shopIndex + 1:D4}";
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
                // Counts from 1 within the shop: the second goods of the first shop get
                // "shop_0001_0002". Goods put in before others shift the codes of those after
                // them.
                var code = $"{shopCode}_{index + 1:D4}";
                tables.Add(
                    new ShopItemMaster
                    {
                        Code = code,
                        ShopCode = shopCode,
                        DisplayName = goods.Name,
                        Quantity = goods.Amount,
                        Stock = goods.Stock,
                        AssetName = goods.Item,
                        SortOrder = index + 1,
                        ResetKind = ShopEnum.ResetKindType.Daily,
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
                // Shares its code with the offer and the reward, as each item has just one price.
                tables.Add(
                    new ShopCurrencyMaster
                    {
                        Code = code,
                        ShopItemCode = code,
                        ItemCode = goods.Currency,
                        ItemAmount = goods.Price,
                    }
                );
            }
        }
    }
}
