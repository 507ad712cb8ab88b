/*
 * Tests draws from gachas through the server's API: what pays for a draw, how often it may be
 * repeated, what it gives, and what becomes of the points it earns. Most tests prepare the
 * player's state directly, send the request for a button, and read gems, tickets or points from
 * the reply. Limits that return with time are tested by moving the server's clock and logging in
 * again before the next request. A few tests skip the requests and compare the content tables with
 * each other.
 */
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class GachasTests
{
    /// <summary>
    /// Both requests differ only in the button, whose code is made from the gacha and the number of
    /// draws.
    /// </summary>
    static readonly object _single = new { gacha_button_code = GachaContent.ButtonOf(GachaContent.Everybody, 1) };
    static readonly object _ten = new { gacha_button_code = GachaContent.ButtonOf(GachaContent.Everybody, 10) };

    [Fact]
    public async Task The_first_draw_of_a_day_is_free_and_then_tickets_pay_before_gems()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var price = Prices.OfDraws(GachaContent.Everybody, 1);
        await server.GiveGems(price + 1);
        await server.Give(1, (Codes.GachaTicket, 1));

        // The free draw leaves the gems at price + 1. The second takes the ticket, and the third
        // takes the price, which leaves 1 gem and makes the fourth fail.
        Assert.Equal(price + 1, (await player.Ok("POST", "gachas/multiple_pick", _single))["user_data.gem.free"].GetInt32());
        var second = await player.Ok("POST", "gachas/multiple_pick", _single);
        Assert.Equal(0, second.Find("user_data.items", "item_code", Codes.GachaTicket).GetProperty("quantity").GetInt32());
        Assert.Equal(1, (await player.Ok("POST", "gachas/multiple_pick", _single))["user_data.gem.free"].GetInt32());
        await server.Refuses(player, "gachas/multiple_pick", _single);

        // The day begins at four in the morning, not at midnight.
        server.Clock.Now = server.Clock.Now.AddHours(15);
        await server.Refuses(player, "gachas/multiple_pick", _single);
        // Fifteen hours were still too early and sixteen are enough, which fits a start between
        // noon and one o'clock: 12:00 plus 15 hours is three in the morning, plus 16 is four.
        server.Clock.Now = server.Clock.Now.AddHours(1);
        await player.Login();
        var free = await player.Ok("POST", "gachas/multiple_pick", _single);
        // The single gem is untouched, so the draw was free, and the daily count has started again
        // at 1.
        Assert.Equal((1, 1), (free["user_data.gem.free"].GetInt32(), free["user_data.gachas.0.daily_count"].GetInt32()));
        await server.Survives(player, "gachas?exchange_point=False", "gachas/logs", "units", "seals");
    }

    [Fact]
    public async Task Ten_draws_bring_what_they_show_and_points_for_a_free_choice()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(20 * Prices.OfDraws(GachaContent.Everybody, 10));
        for (var i = 0; i < 20; i++)
        {
            var drawn = await player.Ok("POST", "gachas/multiple_pick", _ten);
            Assert.Equal(10, drawn["reward.gacha_result.picks"].GetArrayLength());
            // Each draw earns one point, so the twenty rounds end at 200.
            Assert.Equal(10 * (i + 1), drawn["user_data.gacha_ceilings.0.point"].GetInt32());
        }

        var units = (await player.Ok("GET", "units"))["user_data.units"]
            .EnumerateArray()
            .Select(unit => unit.GetProperty("unit_code").GetString())
            .ToList();
        // Two hundred draws repeat heroes, yet a unit may be listed only once.
        Assert.Equal(units.Distinct(), units);
        var offer = server
            .Get<GameWorld>()
            .Rows<Data.Master.GachaCeilingItemMaster>()
            .First(offer => offer.GachaCeilingCode == GachaContent.Everybody + "_ceiling" && offer.ExchangeLimit == 1);
        var trade = new { gacha_code = GachaContent.Everybody, gacha_ceiling_item_code = offer.Code };
        var chosen = await player.Ok("POST", "gachas/point_trade", trade);
        // The trade takes the 200 points down to exactly 0, so the offer must cost as much as
        // these twenty rounds earn.
        Assert.Equal(0, chosen["user_data.gacha_ceilings.0.point"].GetInt32());
        // The reward names an item and the icon names the unit, so the prefix is cut off:
        // "item_unit_0001" becomes "unit_0001".
        Assert.Equal(
            offer.Rewards[0].ItemCode["item_".Length..],
            chosen["reward.gacha_ceiling_result.picks.0.main_icon.unit_code"].GetString()
        );
        await server.Refuses(player, "gachas/point_trade", trade);
        // The refusal above could be due to the missing points. With 5000 points, the offer's
        // limit of one exchange is what remains to refuse the trade.
        await server.Change(state => state.SetGachaPoints(server.Get<GameWorld>(), GachaContent.Everybody, 5000));
        await server.Refuses(player, "gachas/point_trade", trade);
        // The log holds 20 times 10 draws, and the trade adds no entry.
        Assert.Equal(200, (await player.Ok("GET", "gachas/logs"))["user_data.gacha_item_logs"].GetArrayLength());
    }

    /// <summary>
    /// The cases cover a draw that is gone for good after one use, a daily one, and a daily one
    /// that may be used three times.
    /// </summary>
    [Theory]
    [InlineData("gacha_0005", 1, false)]
    [InlineData("gacha_0010", 1, true)]
    [InlineData("gacha_0011", 3, true)]
    public async Task Limited_draws_take_only_paid_gems_and_daily_ones_return(string gacha, int limit, bool isDaily)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var draw = new { gacha_button_code = GachaContent.ButtonOf(gacha, 1) };
        var price = Prices.OfDraws(gacha, 1);
        await server.GiveGems(5000);
        // The player has 5000 free gems here and no paid ones were given, so a refusal shows that
        // free gems do not count. A draw without a price would succeed and use up the limit before
        // the loop, so it is left out.
        if (price > 0)
            await server.Refuses(player, "gachas/multiple_pick", draw);
        await server.Prepare<ItemsSection>(items => items.PaidGems = 5000);

        for (var count = 1; count <= limit; count++)
        {
            var drawn = await player.Ok("POST", "gachas/multiple_pick", draw);
            // Free gems must stay at 5000 while the paid ones fall by the price each time. For a
            // price of 100, the third draw would leave 4700.
            Assert.Equal((5000, 5000 - count * price), (drawn["user_data.gem.free"].GetInt32(), drawn["user_data.gem.paid"].GetInt32()));
        }
        await server.Refuses(player, "gachas/multiple_pick", draw);

        server.Clock.Now = server.Clock.Now.AddDays(1);
        await player.Login();
        // A new day brings back the daily draws, while the others stay used up.
        if (isDaily)
            await player.Ok("POST", "gachas/multiple_pick", draw);
        else
            await server.Refuses(player, "gachas/multiple_pick", draw);
    }

    [Fact]
    public async Task Ten_draws_are_free_each_time_their_gacha_returns()
    {
        const string everyWeek = "gacha_0008";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The second round is the real test: its draw succeeds only if coming back after seven
        // days has restored the free draw that the first round used up.
        for (var week = 0; week < 2; week++)
        {
            await player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(everyWeek, 10) });
            await server.Refuses(player, "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(everyWeek, 10) });
            await server.ComeBack(player, 7);
        }
    }

    [Fact]
    public async Task Stamina_from_a_draw_waits_among_the_presents_until_there_is_room()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Filling up the stamina first leaves no room for what the draw brings, so it has to go to
        // the presents.
        await server.Prepare<PlayerSection>(state => state.AddStamina(GameRules.MaxStamina, server.Clock.Now));
        await player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf("gacha_0006", 1) });
        // The presents are read from the stored state of player 1, not from a reply.
        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        Assert.Contains(presents, static present => (present.ItemCode, present.Quantity) == (Codes.Stamina, 2));
    }

    /// <summary>A fair's coins have no limit, and its lots give gems and stamina for more of them.</summary>
    [Fact]
    public void Draws_for_a_fairs_coins_have_a_daily_limit()
    {
        var coins = Fairs.All.Select(fair => Fairs.CoinOf(fair.Code)).ToHashSet();
        // A button without a ticket is compared as an empty text, which keeps it out unless a
        // fair's coin had an empty code.
        var buttons = Lotteries.All.SelectMany(lottery => lottery.Buttons).Where(button => coins.Contains(button.Ticket?.Item ?? ""));
        Assert.All(buttons, button => Assert.True(button.PerDay > 0));
    }

    [Fact]
    public async Task Posters_show_three_things_from_their_gacha()
    {
        await using var server = await TestServer.Start();
        var world = server.Get<GameWorld>();
        foreach (var lottery in Lotteries.All.Where(lottery => lottery.Pool != Lotteries.Pool.Luck))
        {
            var star = Files.GachaBills.Of(world, lottery);
            // Gives the names of what the pool holds. The first reward of a lot leads to its item,
            // and the item's kind is looked up among seals or units, depending on the bill. A kind
            // that is not found there gives null instead of failing.
            var held = world
                .Of<Data.Master.GachaItemMaster>(row => row.GroupCode, GachaContent.PoolOf(lottery.Code))
                .Select(lot => world.Get<Data.Master.ItemMaster>(lot.Rewards[0].ItemCode).KindCode)
                .Select(code =>
                    star.Bill!.AreSeals ? world.Find<Data.Master.SealMaster>(code)?.Name : world.Find<Data.Master.UnitMaster>(code)?.Name
                );
            // Intersect counts equal names once, so 3 means that the labels differ from each other
            // and that each of them can be drawn.
            Assert.Equal(3, held.Intersect([star.Label, star.Bill!.Left.Label, star.Bill.Right.Label]).Count());
        }
    }

    [Fact]
    public async Task Points_of_a_gacha_that_is_over_become_stars()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Change(state => state.SetGachaPoints(server.Get<GameWorld>(), GachaContent.Bygone, 30));

        // The same list is requested with and without the exchange. Without it nothing is paid
        // out, and the points stay for the next request.
        Assert.Empty((await player.Ok("GET", "gachas?exchange_point=False"))["reward.items"].EnumerateArray());
        var list = await player.Ok("GET", "gachas?exchange_point=True");
        Assert.Equal(30, list.Find("reward.items", "item_code", DefineValue.SHINE_STAR).GetProperty("quantity").GetInt32());
        var open = list["master.gacha_masters"].EnumerateArray().Select(gacha => gacha.GetProperty("code").GetString()).ToList();
        Assert.DoesNotContain(GachaContent.Bygone, open);
        // A button whose gacha is missing from the same reply would point to nothing, so both
        // lists must be cut down together.
        Assert.All(list["master.gacha_button_masters"].EnumerateArray(), button =>
            Assert.Contains(button.GetProperty("gacha_code").GetString(), open)
        );
        // The 30 points are gone after the first exchange, so asking again must not pay a second
        // time.
        Assert.Empty((await player.Ok("GET", "gachas?exchange_point=True"))["reward.items"].EnumerateArray());

        var ticket = await player.Ok("GET", "gachas/find_gacha?item_code=" + Codes.GachaTicket);
        Assert.True(ticket["available"].GetBoolean());
    }

    [Fact]
    public async Task Points_of_an_earlier_round_are_listed_until_they_become_stars()
    {
        const string everyOtherWeek = "gacha_0006";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(Prices.OfDraws(everyOtherWeek, 10));
        await player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(everyOtherWeek, 10) });
        await server.ComeBack(player, 14);

        // Ten draws earned ten points in the first round. They are still listed two weeks later,
        // until the request with the exchange turns them into ten stars and leaves 0.
        Assert.Equal(10, Points(await player.Ok("GET", "gachas?exchange_point=False")));
        var list = await player.Ok("GET", "gachas?exchange_point=True");
        Assert.Equal(10, list.Find("reward.items", "item_code", DefineValue.SHINE_STAR).GetProperty("quantity").GetInt32());
        Assert.Equal(0, Points(list));

        static int Points(TestReply reply) =>
            reply.Find("user_data.gacha_ceilings", "gacha_ceiling_code", everyOtherWeek + "_ceiling").GetProperty("point").GetInt32();
    }

    [Fact]
    public async Task Points_that_a_look_at_a_later_date_turned_into_stars_are_not_given_twice()
    {
        const string everyOtherWeek = "gacha_0006";
        await using var server = await TestServer.Start();
        var (player, stars) = (await server.Player(), 0);
        var offer = server.Get<GameWorld>().Of<GachaCeilingItemMaster>(row => row.GachaCeilingCode, everyOtherWeek + "_ceiling")[0];
        // The clock goes forward, back and forward again. The first look turns the points into
        // stars, yet after going back the same points still pay for a trade. The next collection
        // must therefore bring no stars, and only the third one does. At 200 points per offer, the
        // 600 collected points pay for one trade and 400 stars.
        await Collect();
        await Look(days: 14);
        Assert.Equal(offer.RequiredPoint, stars);

        await Look(days: -14);
        await player.Ok("POST", "gachas/point_trade", new { gacha_code = everyOtherWeek, gacha_ceiling_item_code = offer.Code });
        await Look(days: 14);
        await Collect();
        await Look(days: 14);
        Assert.Equal(offer.RequiredPoint, stars);
        await Collect();
        await Look(days: 14);
        Assert.Equal(2 * offer.RequiredPoint, stars);

        Task Collect() => server.Change(state => state.SetGachaPoints(server.Get<GameWorld>(), everyOtherWeek, offer.RequiredPoint));

        async Task Look(int days)
        {
            await server.ComeBack(player, days);
            // Adds up the quantities of whatever the list gives, so the test relies on stars being
            // the only reward there.
            stars += (await player.Ok("GET", "gachas?exchange_point=True"))["reward.items"]
                .EnumerateArray()
                .Sum(item => item.GetProperty("quantity").GetInt32());
        }
    }

    /// <param name="breaks">Limit breaks so far.</param>
    /// <param name="layers">Copies kept for further limit breaks.</param>
    /// <param name="expected">The limit break that one more copy allows. The sixth is the last one.</param>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(3, 1, 5)]
    [InlineData(4, 2, 7)]
    public async Task An_owned_seal_shows_which_limit_break_another_copy_allows(int breaks, int layers, int expected)
    {
        // The expected number is the breaks so far plus the kept copies plus one: 3 + 1 + 1 = 5.
        // With 4 breaks and 2 copies the sixth is already covered, so the result is 7, which lies
        // beyond the last one.
        const string gacha = "gacha_0006";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var world = server.Get<GameWorld>();
        // The same list of offers can hold other things than seals, so the item's own kind
        // decides.
        var offer = world
            .Rows<Data.Master.GachaCeilingItemMaster>()
            .First(row => row.GachaCeilingCode == gacha + "_ceiling" && world.Get<Data.Master.ItemMaster>(row.Rewards[0].ItemCode).IsSeal);
        var seal = world.Get<Data.Master.ItemMaster>(offer.Rewards[0].ItemCode).KindCode;
        await server.Prepare<SealsSection>(seals =>
            seals.Seals.Add(
                new()
                {
                    Id = 9000,
                    SealCode = seal,
                    Level = 1,
                    LimitBreakCount = breaks,
                }
            )
        );
        await server.Give(1, (Codes.PieceOf(seal), layers));
        // Exactly the price of the offer is set, since the trade is just the way to obtain one
        // more copy.
        await server.Change(state => state.SetGachaPoints(world, gacha, offer.RequiredPoint));

        var chosen = await player.Ok("POST", "gachas/point_trade", new { gacha_code = gacha, gacha_ceiling_item_code = offer.Code });

        Assert.Equal(expected, chosen["reward.gacha_ceiling_result.picks.0.main_icon.limit_break_count"].GetInt32());
    }
}
