/*
 * Sells goods for items, and stamina for gems or items. Goods works out what this player can buy
 * now, from fixed goods, the day's draw, open shops and offer dates; the listings, Search and Buy
 * build on it, so a purchase is checked by the same rules as the display. Stock isn't stored as a
 * remainder: Purchases counts what was bought per goods and period, and Left subtracts that count.
 * BuyStamina and EatForStamina both go through AddStamina, which refuses what would exceed the
 * maximum. A Refusal discards the changes of its call, so Buy can charge before its last check.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Reset = Tarvo.Data.Enum.Shared.ShopEnum.ResetKindType;

namespace Tarvo.Server.Api;

/// <summary>The item shops, with goods that are restocked and others that are drawn each day; and stamina.</summary>
sealed class ShopsApi : IApi
{
    /// <summary>How many of its random goods a shop offers at a time.</summary>
    const int RandomGoods = 4;

    const int MostAtOnce = 9999;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("shops", call =>
            call.World.Rows<ShopMaster>().Where(shop => ClosingOf(call, shop.Code) != null).Select(shop => Describe(call, shop))
        );
        routes.UserList("shop_items", call => Goods(call).Select(goods => Describe(call, goods)));
        routes.Get("shops/shop_list", call =>
            call.AnswerWhole(
                "m.shop_masters m.shop_item_masters m.shop_random_item_masters m.shop_reward_item_masters "
                    + "m.shop_random_reward_item_masters m.shop_currency_masters u.gem u.items u.shops u.shop_items"
            )
        );
        routes.Get("shops/shop", call =>
        {
            var shop = call.World.Get<ShopMaster>(call.Text("shop_code"));
            call.User.Set("shop_items", Goods(call).Where(goods => goods.ShopCode == shop.Code).Select(goods => Describe(call, goods)));
            return call.Answer("u.shop_items");
        });
        routes.Get("shops/search_shop", Search);
        routes.Post("shops/purchase_item", Buy);
        routes.Post("shops/buy_stamina", BuyStamina);
        routes.Post("shops/add_stamina_by_item", EatForStamina);
    }

    static object Buy(Call call)
    {
        var (code, count) = (call.Text("shop_item_code"), call.Count("quantity", MostAtOnce));
        // Searching today's goods instead of the tables turns away codes from closed shops, ended
        // offers and other days' draws. The is_random flag must agree with the type found.
        var goods = Goods(call)
            .FirstOrDefault(goods => goods.Code == code && goods is ShopRandomItemMaster == call.Bool("is_random", false));
        Refusal.Unless(goods != null, "この商品は販売を終了しました。");
        // Needed besides the next check, because Has lets goods with a stock of 0 pass even if the
        // player owns them.
        Refusal.Unless(!IsOwned(call, goods), "この商品は、もう持っています。");
        Refusal.Unless(Has(call, goods, count), "購入できる回数を超えています。");
        // The price is widened to long before multiplying: 300,000 times 9,999 is 2,999,700,000,
        // more than an int holds.
        foreach (var price in call.World.Of<ShopCurrencyMaster>(row => row.ShopItemCode, code))
            call.Charge(price.ItemCode, (long)price.ItemAmount * count);

        var rewards = Rewards(call, goods).ToList();
        Refusal.Unless(!rewards.Any(reward => call.WastesStamina(reward.ItemCode, (long)reward.ItemAmount * count)), Full);
        foreach (var reward in rewards)
            call.Grant(reward.ItemCode, reward.ItemAmount * count);
        // Uses the same key as Left, and comes before Describe below so that the stock sent to the
        // client includes this purchase.
        call.State.Get<ShopsSection>().Purchases[code, Period(call, goods)] += count;

        // Clients may look for bought titles in the player's data.
        call.User.Changed("titles", call.Reward.List("titles"));
        call.User.First("shop_items", Describe(call, goods));
        return call.RewardAnswer("u.shop_items u.quest_revised_statuses u.titles");
    }

    static object Search(Call call)
    {
        var item = call.World.Get<ItemMaster>(call.Text("item_code"));
        // Has is asked for one piece, so sold-out goods don't count. The shop is sure to be found,
        // since Goods leaves out goods whose shop has no row in ShopMaster.
        var shops = Goods(call)
            .Where(goods => Has(call, goods, 1) && Rewards(call, goods).Any(reward => reward.ItemCode == item.Code))
            .Select(goods => call.World.Find<ShopMaster>(goods.ShopCode)!)
            .Distinct();
        return new SearchShopDTOs
        {
            ShopSearchResult = [.. shops.Select(shop => new SearchShopDTO { Code = shop.Code, Name = shop.Name })],
        };
    }

    /// <summary>How often the player has bought stamina today.</summary>
    public static int PaidStaminaToday(Call call) => call.Tallies["stamina", call.Today];

    static object BuyStamina(Call call)
    {
        var count = call.Count("count", GameRules.PaidStaminaPerDay);
        // Earlier purchases of the day count too: supposing a limit of 3 and 2 already bought, a
        // request for 2 is refused.
        Refusal.Unless(PaidStaminaToday(call) + count <= GameRules.PaidStaminaPerDay, "本日の購入回数の上限に達しています。");
        AddStamina(call, count * GameRules.PaidStamina);
        call.ChargeGems(count * GameRules.PaidStaminaGems);
        call.Tallies["stamina", call.Today] += count;
        return call.Answer("u.player u.gem");
    }

    static object EatForStamina(Call call)
    {
        var (item, count) = (call.World.Get<ItemMaster>(call.Text("item_code")), call.Count("count", MostAtOnce));
        Refusal.Unless(item.Kind == ItemMaster.ITEM_KIND.StaminaGain, "このアイテムは使えません。");
        AddStamina(call, (long)item.KindValue * count);
        call.Charge(item.Code, count);
        return call.Answer("u.player u.gem u.items");
    }

    const string Full = "スタミナが上限に達するため、受け取れません。";

    static void AddStamina(Call call, long amount)
    {
        var player = call.State.Get<PlayerSection>();
        // Stamina depends on the time, so both calls use the same moment. Passing the check also
        // keeps the amount within MaxStamina, so the cast to int below loses nothing.
        Refusal.Unless(player.StaminaAt(call.Moment) + amount <= GameRules.MaxStamina, Full);
        player.AddStamina((int)amount, call.Moment);
    }

    /// <summary>All goods on sale for this player now.</summary>
    static IEnumerable<ShopItemMaster> Goods(Call call)
    {
        // This seed gives each player the same goods all day.
        var lots = new Random((int)(call.State.ID * 7919 + call.Moment.GameDay().DayNumber));
        // The shops share one number sequence, used in table order and before closed shops are
        // dropped. So a shop that opens or closes doesn't alter the others' goods, but added or
        // reordered rows can. The list fixes the draw; a lazy query would draw anew when read
        // again.
        var found = call
            .World.Rows<ShopRandomItemMaster>()
            .GroupBy(goods => goods.ShopCode)
            .SelectMany(shop => shop.OrderBy(_ => lots.Next()).Take(RandomGoods))
            .ToList();
        var open = call.World.Rows<ShopMaster>().Select(shop => shop.Code).Where(code => ClosingOf(call, code) != null).ToHashSet();
        // Goods without an offer row are on sale whenever their shop is open; an offer narrows
        // that to its dates.
        return call
            .World.Rows<ShopItemMaster>()
            .Concat(found)
            .Where(goods => open.Contains(goods.ShopCode))
            .Where(goods =>
                call.World.Find<ShopOffer>(goods.Code) is not { } offer || call.Moment.IsWithin(offer.BeginningAt, offer.EndAt)
            );
    }

    /// <summary>When a shop closes. A fair's shop stays as long as the fair can be visited, but a stall ends with its quests.</summary>
    /// <returns>Empty for a shop that stays; null for one that is closed now.</returns>
    static string? ClosingOf(Call call, string shopCode)
    {
        if (call.World.Find<ShopMaster>(shopCode) is not { } shop || Shops.FairOf(shop.SortOrder) is not { } fair)
            return "";
        var isStall = Shops.All[shop.SortOrder - 1].LanternsOf.Length > 0;
        // A stall is measured by its fair's challenge sections alone, other fair shops by all
        // sections.
        var sections = call
            .World.Of<EventSectionMaster>(section => section.EventCode, fair)
            .Where(section => section.IsChallenge || !isStall)
            .ToList();
        // One running section keeps the shop open, but the end returned is the latest of them:
        // with sections ending on the 10th and the 20th, it is the 20th even during the first. In
        // a gap between sections, the shop is closed.
        return sections.Any(section => call.Moment.IsWithin(section.BeginningAt, section.EndAt))
            ? sections.Select(section => section.EndAt).MaxBy(GameTime.Read)
            : null;
    }

    static IEnumerable<ShopRewardItemMaster> Rewards(Call call, ShopItemMaster goods) =>
        goods is ShopRandomItemMaster
            ? call.World.Of<ShopRandomRewardItemMaster>(row => row.ShopRandomItemCode, goods.Code)
            : call.World.Of<ShopRewardItemMaster>(row => row.ShopItemCodeText, goods.Code);

    static ShopDTO Describe(Call call, ShopMaster shop) =>
        new()
        {
            Code = shop.Code,
            ExpireAtText = ClosingOf(call, shop.Code) ?? "",
            HaveFreeItem = Goods(call).Any(goods => goods.ShopCode == shop.Code && IsFree(call, goods) && Left(call, goods) > 0),
        };

    /// <summary>
    /// Random goods expire when the next game day begins, as the seed of the draw changes then.
    /// </summary>
    static ShopItemDTO Describe(Call call, ShopItemMaster goods) =>
        new()
        {
            Code = goods.Code,
            ShopCode = goods.ShopCode,
            Stock = Left(call, goods),
            IsRandom = goods is ShopRandomItemMaster,
            ExpireAtText =
                goods is ShopRandomItemMaster
                    ? call.Moment.GameDay().AddDays(1).Begin().Text()
                    : call.World.Find<ShopOffer>(goods.Code)?.EndAt ?? "",
            IsHot = call.World.Find<ShopOffer>(goods.Code) is { IsHot: true },

            // A fair's goods aren't new: they come back with it.
            IsNew = call.World.Find<ShopOffer>(goods.Code) is { BeginningAt.Length: > 0 } && ClosingOf(call, goods.ShopCode) == "",
        };

    /// <summary>
    /// Goods without price rows count as free, too, since All holds for an empty list.
    /// </summary>
    static bool IsFree(Call call, ShopItemMaster goods) =>
        call.World.Of<ShopCurrencyMaster>(row => row.ShopItemCode, goods.Code).All(price => price.ItemAmount == 0);

    /// <summary>
    /// A stock of 0 means no limit here. With a stock of 5 and 3 bought in this period, 2 more pass
    /// and 3 don't.
    /// </summary>
    static bool Has(Call call, ShopItemMaster goods, int count) => goods.Stock == 0 || Left(call, goods) >= count;

    /// <summary>
    /// A new period has a new key, so counting starts afresh without any reset. The floor of 0 also
    /// covers goods with a stock of 0, whose purchases would make the result negative.
    /// </summary>
    static int Left(Call call, ShopItemMaster goods) =>
        IsOwned(call, goods) ? 0 : Math.Max(0, goods.Stock - call.State.Get<ShopsSection>().Purchases[goods.Code, Period(call, goods)]);

    /// <summary>Whether a second copy would bring nothing, such as a title that was also a prize. Units and seals grow by it.</summary>
    static bool IsOwned(Call call, ShopItemMaster goods) =>
        Rewards(call, goods)
            .Select(reward => call.World.Get<ItemMaster>(reward.ItemCode))
            .All(item => !item.IsUnit && !item.IsSeal && call.Owns(item.Kind, item.KindCode));

    /// <summary>The day from which purchases are counted together; empty for goods that are never restocked.</summary>
    static string Period(Call call, ShopItemMaster goods) =>
        goods switch
        {
            ShopRandomItemMaster or { ResetKind: Reset.Daily } => call.Today,
            { ResetKind: Reset.Weekly } => call.Moment.GameWeek().Text(),
            { ResetKind: Reset.Monthly } => call.Moment.GameMonth().Text(),
            _ when call.World.Find<ShopRestock>(goods.Code) is { } restock => (
                restock.Day <= call.Moment.GameDay() ? restock.Day : restock.DayBefore
            ).Text(),
            _ => "",
        };
}
