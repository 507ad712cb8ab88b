using Tarvo.Server.Content;

namespace Tarvo.Players;

/// <summary>What things cost, for tests that still pass when a price changes.</summary>
public static class Prices
{
    /// <summary>The price of goods with this name, in the first shop that sells them.</summary>
    public static int OfGoods(string name) => Shops.All.SelectMany(shop => shop.Goods).First(goods => goods.Name == name).Price;

    /// <summary>The gems that a gacha takes for this many draws at once.</summary>
    public static int OfDraws(string gacha, int draws) =>
        Lotteries.All.Single(lottery => lottery.Code == gacha).Buttons.Single(button => button.Draws == draws).Gems?.Amount ?? 0;
}
