/*
 * Checks what the shops sell, for how long, and how much a player may buy. Each test drives the
 * API as a player, but sets up gems, items and titles directly in the server's state. Where stock,
 * daily counts or the goods on sale depend on time, ComeBack moves the player on between requests,
 * so its place in the order matters.
 */
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class ShopsTests
{
    [Fact]
    public async Task Goods_run_out_and_come_back()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(1000);
        var bread = new
        {
            shop_item_code = "shop_0001_item_0000_0041",
            quantity = 2,
            is_random = false,
        };

        var bought = await player.Ok("POST", "shops/purchase_item", bread);
        Assert.Equal(1000 - 2 * Prices.OfGoods("焼きたてパン"), bought["user_data.gem.free"].GetInt32());
        // Two were bought and one is left, so the stock began at 3. The same order for two must
        // then fail, though one could still be had.
        Assert.Equal(1, bought["user_data.shop_items.0.stock"].GetInt32());
        Assert.Equal(2, bought["reward.icon_result.0.main_icon.quantity"].GetInt32());
        await server.Refuses(player, "shops/purchase_item", bread);
        await server.Survives(player, "shops/shop_list", "shops/shop?shop_code=shop_0001");

        await server.ComeBack(player);
        // Buying two and again having one left shows that the stock went back to 3.
        Assert.Equal(1, (await player.Ok("POST", "shops/purchase_item", bread))["user_data.shop_items.0.stock"].GetInt32());
        Assert.Equal("shop_0001", (await Find())["shop_search_result.0.code"].GetString());
        // Takes the last one, after which the search must leave out the shop that it found just
        // before.
        await player.Ok("POST", "shops/purchase_item", bread with { quantity = 1 });
        Assert.DoesNotContain("shop_0001", (await Find())["shop_search_result"].ToString());

        Task<TestReply> Find() => player.Ok("GET", "shops/search_shop?item_code=" + Codes.StaminaBread);
    }

    [Fact]
    public async Task Lanterns_are_sold_for_as_long_as_they_help()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var helped = new HashSet<string>();
        // ComeBack runs after each round, so every pass sees a later clock. The world has to be
        // fetched again inside the loop, because its tables depend on that time.
        for (var day = 0; day < 28; day++, await server.ComeBack(player))
        {
            var world = server.Get<Almanac>().At(server.Clock.Now);
            foreach (var goods in (await player.Ok("GET", "shops/shop_list"))["user_data.shop_items"].EnumerateArray())
            foreach (var reward in world.Of<ShopRewardItemMaster>(row => row.ShopItemCodeText, goods.GetProperty("code").GetString()!))
                if (world.Find<QuestRevisedStatusMaster>(world.Get<ItemMaster>(reward.ItemCode).KindCode) is { } help)
                {
                    Assert.True(server.Clock.Now.IsWithin(help.BeginningAtText, help.EndAtText), $"{goods} on {server.Clock.Now}");
                    Assert.False(goods.GetProperty("is_new").GetBoolean(), $"{goods}");
                    helped.Add(help.QuestCategoryCode);
                }
        }

        // The set counts a category once however many days it is on sale. Comparing it with the
        // fairs that have a coin also catches a lantern that was never sold during the 28 rounds.
        Assert.Equal(Fairs.All.Count(fair => fair.HasCoin), helped.Count);
    }

    [Fact]
    public async Task A_title_that_was_won_elsewhere_is_not_sold()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.DamageCoin, 300));
        // The title goes straight into the belongings without a purchase, so the empty stock below
        // comes from owning it and not from having bought it here.
        await server.Prepare<BelongingsSection>(has => has.Titles.Add(HomeContent.TitleOf(9)));

        var shelf = await player.Ok("GET", "shops/shop?shop_code=shop_0004");

        Assert.Equal(0, shelf.Find("user_data.shop_items", "code", "shop_0004_item_title_0009").GetProperty("stock").GetInt32());
        await server.Refuses(
            player,
            "shops/purchase_item",
            new
            {
                shop_item_code = "shop_0004_item_title_0009",
                quantity = 1,
                is_random = false,
            }
        );
    }

    [Fact]
    public async Task Stamina_is_bought_five_times_a_day_or_eaten_and_never_too_much()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(1000);
        await server.Give(1, (Codes.StaminaBread, 20));

        var bought = await player.Ok("POST", "shops/buy_stamina", new { count = 3 });
        Assert.Equal((850, 3), (bought["user_data.gem.free"].GetInt32(), bought["user_data.player.daily_paid_stamina_count"].GetInt32()));
        Assert.Equal("300", bought.Headers["stamina"]);
        // Three of the day's five are used, so another three would make six; the request is
        // refused as a whole.
        await server.Refuses(player, "shops/buy_stamina", new { count = 3 });

        var eaten = await player.Ok("POST", "shops/add_stamina_by_item", new { item_code = Codes.StaminaBread, count = 11 });
        // Eleven loaves raise stamina from 300 to 960, which is 60 each. One more would make 1020,
        // and that is refused below although nine loaves remain.
        Assert.Equal("960", eaten.Headers["stamina"]);
        Assert.Equal(9, eaten.Find("user_data.items", "item_code", Codes.StaminaBread).GetProperty("quantity").GetInt32());
        await server.Refuses(player, "shops/add_stamina_by_item", new { item_code = Codes.StaminaBread, count = 1 });
        // Only three of the five daily purchases are used, so it is the full stamina that stands
        // in the way here.
        await server.Refuses(player, "shops/buy_stamina", new { count = 1 });

        // Taking 500 away leaves 460 and makes room for the purchases. ComeBack then clears the
        // daily count of 3, without which five more would be too many.
        await server.Prepare<PlayerSection>(state => state.AddStamina(-500, server.Clock.Now));
        await server.ComeBack(player);
        await player.Ok("POST", "shops/buy_stamina", new { count = 5 });
    }
}
