/*
 * Moves the server's clock across days, weeks and years and checks what a player keeps, loses or
 * is paid. Most tests build up progress, change the date with a login after it, and compare the
 * state or the presents with what a correct date would have brought. Content returns after 28
 * days, so steps are chosen to stay inside a round or to cross into the next. One test also loads
 * a saved file with older sections and codes. The last theory runs a whole month twice, with and
 * without wrong dates, and compares the two results as text.
 */
using System.Text.Json.Nodes;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>Content that returns every four weeks, and everything that players keep from the last round.</summary>
public sealed class RoundsTests
{
    [Fact]
    public async Task Late_reports_take_nothing_from_the_weeks_that_are_over()
    {
        await using var server = await TestServer.Start();
        // Both get the same progress. The second sends no late requests and serves as the measure
        // for the first.
        TestPlayer[] players = [await server.Player(), await server.Player()];
        var points = server.Get<GameWorld>().Rows<ContentsPointMaster>();
        foreach (var (index, player) in players.Index())
        {
            foreach (var kind in (int[])[98, 99])
                await player.Ok("GET", $"battle_passes?mission_category_kind={kind}");
            await server
                .Get<PlayerStore>()
                .Change(index + 1, state =>
                {
                    // Level 12 and a million points leave rewards unclaimed, which the server has
                    // to send once the round is over.
                    foreach (var pass in (string[])[PassContent.Season, PassContent.Festival])
                        state.PassOf(server.Get<GameWorld>(), pass).Level = 12;
                    foreach (var row in points)
                        state.SetPoints(server.Get<GameWorld>(), row.Code, 1_000_000);
                });
        }
        var before = await Waiting(players[0]);
        // 28 days are one full round, so passes and points now belong to the next.
        server.Clock.Now = server.Clock.Now.AddDays(28);

        // These requests arrive before any login in the new round, as from a client left open. A
        // login first, as in Waiting, would hide the case.
        await players[0].Ok("POST", "units/reinforce", Growth.Of(1));
        await players[0].Ok("POST", "players/update_total_power");

        int[] waiting = [await Waiting(players[0]), await Waiting(players[1])];
        Assert.True(waiting[0] > before);
        // Equal counts show that the early requests neither swallowed nor doubled what was due.
        Assert.Equal(waiting[1], waiting[0]);

        // Logs in before counting, so that what fell due since the last visit has been sent.
        static async Task<int> Waiting(TestPlayer player)
        {
            await player.Login();
            return (await player.Ok("GET", "players/enter_home"))["present_box_receivable_count"].GetInt32();
        }
    }

    [Fact]
    public async Task A_returning_fair_starts_afresh()
    {
        await using var server = await TestServer.Start();
        var (player, coin) = (await server.Player(), Fairs.CoinOf(Fairs.NightMarket));
        await player.Ok("POST", "login_bonuses/receive");
        await player.Ok("GET", "battle_passes?mission_category_kind=99");
        await server.Change(state => state.PassOf(server.Get<GameWorld>(), PassContent.Festival).Level = 12);
        await server.Give(1, (coin, 673));

        // Adding up gives 0 if the pass isn't in the list, where picking a single entry would
        // throw.
        async Task<int> Level() =>
            (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes"]
                .EnumerateArray()
                .Where(pass => pass.GetProperty("battle_pass_code").GetString() == PassContent.Festival)
                .Sum(pass => pass.GetProperty("level").GetInt32());

        // Reads the saved amount directly, without a request that could change it.
        int Coins() => server.Get<PlayerStore>().Find(1)!.Peek<ItemsSection>().Amounts[coin];

        // The first five names serve as a fingerprint of the round's rivals.
        async Task<string> BestOfOthers() =>
            string.Join(
                ' ',
                (await player.Ok("GET", $"events/ranking_list?ranking_code={Fairs.NightMarket}_ranking"))["rankings"]
                    .EnumerateArray()
                    .Take(5)
                    .Select(line => line.GetProperty("player_name").GetString())
            );

        var best = await BestOfOthers();
        // Day 1 lies in the same round, so level, coins and rivals must be unchanged.
        await Later(1);
        Assert.Equal((12, 673, best), (await Level(), Coins(), await BestOfOthers()));
        // Day 16 is after the fair. The coins have left the item list and wait as a present, whose
        // text says that they can be used while the event is on.
        await Later(15);
        var left = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting.Find(present => present.ItemCode == coin);
        Assert.Contains("イベントの開催中に使えます", left!.BodyText);
        // A present that was opened late.
        await server.Change(state => state.Get<ItemsSection>().Amounts[coin] += 40);
        // Back on day 1. The 673 coins of this round return, and the 40 added on day 16 aren't
        // mixed in.
        await Later(-15);
        Assert.Equal(673, Coins());
        // Day 28 starts the next round. The pass is back at 0, and just the 40 coins that came
        // after the old fair are there.
        await Later(27);
        Assert.Equal((0, 40), (await Level(), Coins()));
        Assert.NotEqual(best, await BestOfOthers());
        var bonus = (await player.Ok("POST", "login_bonuses/receive")).Find("login_bonuses", "login_bonus_code", "login_bonus_0003");
        // The day just received is included in this number. Had the old count gone on, it would be
        // 2.
        Assert.Equal(1, bonus.GetProperty("previous_receive_day").GetInt32());

        // Takes a step from the current date, not a day of the round, and a negative step goes
        // back.
        async Task Later(int days)
        {
            server.Clock.Now = server.Clock.Now.AddDays(days);
            await player.Login();
        }
    }

    [Fact]
    public async Task A_file_of_the_previous_version_loses_nothing_permanent()
    {
        const string began = "2031-05-12T04:00:00+09:00";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Taken from the running world, so that the saved battle belongs to the period that is
        // open now. A fixed date would make it look finished.
        var battle = server.Get<GameWorld>().Get<QuestMaster>("quest_all_out_battle_0001_1").BeginningAtText;
        var path = Path.Combine(server.StateFolder, "players", "1.json");
        var file = JsonNode.Parse(File.ReadAllText(path))!;
        // Sections in an older layout, with codes that have since changed, such as
        // story_main_0002. In this raw string single braces are JSON, and double braces insert a
        // value. Transactions are stored as SHA-256 hashes, so the plain ids that are sent at the
        // end must be hashed here.
        var sections = JsonNode.Parse(
            $$"""
            {
                "rounds": { "began": { "login_bonus_0001": "", "gacha_0002": "{{began}}", "mission_event": "{{began}}" } },
                "quests": { "quests": [{ "quest_code": "quest_event_0001_stage_1_1", "total_clear_count": 8 }] },
                "login_bonuses": { "received": { "login_bonus_0001": 3 } },
                "points": { "points": [{ "id": 7, "contents_point_code": "event_0001_points", "value": 900 }], "periods": { "event_0001_points": "{{began}}" },
                    "rewards": [{ "point_id": 7, "contents_point_item_code": "event_0001_points_002" }] },
                "mini_game": { "season": "mini_game_20310512", "best_score": 600, "daily_scores": { "20310513": 600 } },
                "prizes": { "given": { "ranking_mini_game_daily": "2031-05-14T04:00:00+09:00" } },
                "missions": { "missions": { "mission_event_002": { "mission_code": "mission_event_002", "kind_amount": 4 } } },
                "gachas": { "gachas": [{ "gacha_code": "gacha_0005", "count": 1 }], "ceilings": [{ "id": 2, "gacha_ceiling_code": "gacha_0002_ceiling", "point": 10 }],
                    "ceiling_items": [{ "gacha_ceiling_id": 2, "gacha_ceiling_item_code": "gacha_0002_ceiling_item_0000_0051", "count": 3 }] },
                "battle_passes": { "passes": [{ "id": 5, "battle_pass_code": "battle_pass_0001", "level": 12 },
                    { "id": 6, "battle_pass_code": "battle_pass_0002", "level": 9 }], "began": { "5": "{{began}}" } },
                "tournaments": { "levels": { "tournament_0001 {{began}}": 6 } },
                "all_out_battles": { "battles": { "all_out_battle_0001": { "period": "{{battle}}", "difficulty": "all_out_battle_0001_2", "enemy_hp": 70,
                    "parties": [{ "id": 1, "used_unit_ids": [3] }] } } },
                "shops": { "bought": { "shop_0002_0009": { "count": 1 } } },
                "stories": { "stories": [{ "story_code": "story_main_0002" }] },
                "payments": {
                    "transactions": ["{{CryptoLib.Sha256("paid")}}"],
                    "unpaid": { "{{CryptoLib.Sha256("ordered")}}": "payment_0004" },
                    "begun": ["payment_0006"],
                    "begun_at": { "{{CryptoLib.Sha256("ordered")}}": "{{began}}", "payment_0006": "{{began}}" },
                    "monthly_price": 480, "month": "2031-05-01"
                }
            }
            """
        )!;
        // Replaces whole sections and leaves the others of the file as they were. The clone is
        // needed because a JsonNode can have only one parent.
        foreach (var (section, value) in sections.AsObject())
            file[section] = value!.DeepClone();
        // The stored checksum belongs to the text before the change, so it is taken out.
        file.AsObject().Remove("checksum");
        File.WriteAllText(path, file.ToJsonString());

        // The server has to start again to read the file, and the client then needs its new
        // address.
        await server.Restart();
        player.Address = server.Address;
        await player.Login();

        var fair = await player.Ok("GET", "events/top_data?event_code=event_0001");
        var challenge = await player.Ok("GET", "all_out_battles?all_out_battle_code=all_out_battle_0001");
        var bonus = (await player.Ok("POST", "login_bonuses/receive")).Find("login_bonuses", "login_bonus_code", "login_bonus_0001");
        var gachas = await player.Ok("GET", "gachas");
        var passes = await player.Ok("GET", "battle_passes");
        // Gives the server the occasion to send prizes that are due, before the presents are
        // counted below.
        await player.Ok("GET", "players/enter_home");
        // The expected values stand in the order of the calls below. The 4 is the saved 3 plus the
        // day just received. Old codes must come back as new ones: event_0001_points_002 as
        // event_0001_points_at_300, and story_main_0002 as story_main_quest_01_0005_after. The
        // stock is 0 because the one purchase under the old shop code still counts. The last 0
        // means that no ranking prize was sent again.
        Assert.Equal(
            "4 900 event_0001_points_at_300 8 600 4 10 1 3 12 9 6 70 3 0 story_main_quest_01_0005_after 480 0",
            string.Join(
                ' ',
                bonus.GetProperty("previous_receive_day"),
                fair["user_data.contents_points.0.value"],
                fair["user_data.contents_point_rewards.0.contents_point_item_code"],
                fair.Find("user_data.quests", "quest_code", "quest_event_0001_stage_1_1").GetProperty("total_clear_count"),
                (await player.Ok("GET", "mini_game_threes/"))["best_score"],
                (await player.Ok("GET", "missions"))
                    .Find("user_data.missions", "mission_code", MissionContent.CodeOf("mission_event", MissionEnum.KIND.QuestCount, 20))
                    .GetProperty("kind_amount"),
                gachas["user_data.gacha_ceilings.0.point"],
                gachas["user_data.gachas.0.count"],
                gachas["user_data.gacha_ceiling_items.0.count"],
                passes["user_data.battle_passes.0.level"],
                passes["user_data.battle_passes.1.level"],
                (await player.Ok("GET", "tournaments?tournament_code=tournament_0001"))["current_level"],
                challenge["current_enemy_hp"],
                challenge["used_parties.0.used_unit_ids.0"],
                (await player.Ok("GET", "shops/shop?shop_code=shop_0002"))
                    .Find("user_data.shop_items", "code", "shop_0002_item_seal_0000_0107")
                    .GetProperty("stock"),
                server.Get<PlayerStore>().Find(1)!.Peek<StoriesSection>().Stories[0].StoryCode,
                (await player.Ok("POST", "payments"))["update_player_entity.user_data.purchase_info.monthly_purchase_price"],
                server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting.Count(present => present.BodyText.Contains("ランキング"))
            )
        );
        // The order of the rows matters. A transaction that is already settled gives 402. The open
        // order gives 401 when it is completed, and 402 when the same id comes again.
        foreach (
            var (transaction, product, status) in new[]
            {
                ("paid", "payment_0004", 402),
                ("ordered", "payment_0004", 401),
                ("ordered", "payment_0004", 402),
            }
        )
        {
            var bought = await player.Ok("POST", "payments/purchase", new { payment_code = product, transaction_id = transaction });
            Assert.Equal(status, bought["purchase_status"].GetInt32());
        }
    }

    [Fact]
    public async Task A_look_at_an_earlier_week_doesnt_pay_its_daily_prizes_again()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        for (var week = 0; week < 3; week++)
        {
            // This query runs only when it is enumerated, inside Change and before the clock moves
            // on. It therefore yields the seven days of the current week.
            var days = Enumerable.Range(0, 7).Select(day => server.Clock.Now.GameWeek().AddDays(day));
            // Replaces the season of the running week with one that has the same score on each
            // day, so that a prize is due for every one of them.
            await server.Change(state =>
                state.Get<MiniGameSection>().Seasons["", server.Get<GameWorld>().Rows<MiniGameMaster>()[0].Code] = new()
                {
                    DailyScores = new(days.ToDictionary(static day => $"{day:yyyyMMdd}", static _ => 440_000L)),
                }
            );
            // Goes on by a week and logs in, so that the days just entered are over and can be
            // paid.
            await server.ComeBack(player, 7);
        }

        // Returns to the first week and then jumps over all three again, which offers the server
        // each finished day a second time.
        await server.ComeBack(player, -21);
        await server.ComeBack(player, 21);

        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        // Three weeks of seven days make 21. Only gems are counted, one present for each daily
        // prize.
        Assert.Equal(21, presents.Count(static present => present.BodyText.Contains("日のぺたぺた") && present.ItemCode == Codes.FreeGem));
    }

    [Fact]
    public async Task A_player_whose_rank_improves_after_a_look_at_the_results_gets_the_rest()
    {
        await using var server = await TestServer.Start();
        var (player, world) = (await server.Player(), server.Get<GameWorld>());
        const string code = "damage_0001_points";
        // The first gem row of this ranking is taken as the prize for the best rank, so the test
        // relies on the order of the table.
        var best = world
            .Rows<ContentsRankingRewardItemMaster>()
            .First(static row => row.RankingBorderCode.StartsWith("damage_0001") && row.ItemCode == Codes.FreeGem);

        // Traced: 5,000 points are paid after a jump of 60 days, then the date goes back. With
        // 10,000,000 points the rank is better, and a week later the difference is paid. The last
        // step, one day on, must add nothing.
        foreach (var (points, days) in ((int, int)[])[(5_000, 60), (5_000, -60), (10_000_000, 7), (10_000_000, 1)])
        {
            // The points must be set before the date changes, since the results are drawn up from
            // what is there when the player returns.
            await server.Change(state => state.SetPoints(world, code, points));
            await server.ComeBack(player, days);
            await player.Ok("GET", "players/enter_home");
        }

        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        var prizes = presents
            .Where(static present => present.BodyText.Contains("ランキング") && present.ItemCode == Codes.FreeGem)
            .ToList();
        // Two presents whose sum is exactly the best prize. If the lower rank had paid 100 and the
        // best paid 300, say, the second would bring 200.
        Assert.Equal((2, best.ItemAmount), (prizes.Count, prizes.Sum(static prize => prize.Quantity)));
    }

    [Fact]
    public async Task Days_continue_after_a_clock_that_was_fast_from_the_start()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Takes the bonus for the starting date, before the clock is put back by ten days.
        await player.Ok("POST", "login_bonuses/receive");
        await server.ComeBack(player, -10);
        for (var day = 0; day < 13; day++)
        {
            // Ten days after the step back the calendar reaches the starting date again. Its bonus
            // was taken at the beginning, so the list is empty on that evening alone.
            var isOfTheFirstEvening = day == 10;
            var bonuses = (await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].EnumerateArray();
            Assert.Equal(!isOfTheFirstEvening, bonuses.Any());
            await server.ComeBack(player);
        }
    }

    /// <summary>
    /// The machine's date may be wrong: in the past after an empty battery, or in the future when the player is curious about the next
    /// fairs. Each date gives its daily rewards once. Things that last for weeks go on, and pay, as if the date had always been right.
    /// </summary>
    /// <param name="holiday">Days without a login before the last evening with the right date.</param>
    /// <param name="dates">How many days off the date is on each of the next evenings.</param>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(6, 3)]
    [InlineData(0, 5)]
    [InlineData(6, 60)]
    [InlineData(0, 8000)]
    [InlineData(6, -2)]
    [InlineData(0, -3)]
    [InlineData(6, -5)]
    [InlineData(0, -60)]
    [InlineData(6, -8000)]
    [InlineData(0, -12_000)]
    [InlineData(0, 7, 21, 60)]
    [InlineData(6, 28, 56, 84, 112)]
    [InlineData(0, -8000, -8000, -8000)]
    [InlineData(6, 60, -5, 3, -8000, 2)]
    public async Task Evenings_under_a_wrong_date_take_nothing_away_and_give_nothing_twice(int holiday, params int[] dates) =>
        Assert.Equal(await FourWeeks(holiday), await FourWeeks(holiday, dates));

    /// <returns>The player's progress once the date is right again, and what was sent during the next four weeks.</returns>
    static async Task<string> FourWeeks(int holiday, params int[] dates)
    {
        // Without dates the loop below adds only a second visit on the right date, which gives the
        // result to compare with. Both runs have a server of their own and share nothing.
        await using var server = await TestServer.Start();
        var (player, world, seen, bonuses) = (await server.Player(), server.Get<GameWorld>(), new HashSet<DateOnly>(), 0);
        await server.Win(Chapters.OpensFairs);
        // Plenty of free and paid gems, so that a refusal in Spend can't come from a lack of
        // money.
        await server.Prepare<ItemsSection>(static items => (items.FreeGems, items.PaidGems) = (50_000, 50_000));
        await Spend(0);
        // A holiday of 6 days makes this a step of seven days.
        await Spend(1 + holiday);

        var quest = Fairs.QuestOf(Fairs.NightMarket, 1, 1);
        // From here on the player gathers progress that lasts for weeks: a pass level, a paid
        // product and ten draws towards the gacha's ceiling.
        await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 12 });
        await player.Ok("POST", "payments/purchase", new { payment_code = "payment_0006", transaction_id = "pass" });
        await player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf("gacha_0002", 10) });
        // The rest is written straight into the state, after both evenings with the right date and
        // before the first wrong one.
        await server.Change(state =>
        {
            state.OpenQuest(world, world.Get<QuestMaster>(quest)).TotalClearCount = 3;
            state.Get<MiniGameSection>().Seasons["", server.Get<GameWorld>().Rows<MiniGameMaster>()[0].Code] = new()
            {
                BestScore = 600_000,
                DailyScores = { [$"{server.Clock.Now:yyyyMMdd}"] = 440_000 },
            };
            // Only points whose period includes the present date are set. Others belong to rounds
            // that aren't running.
            foreach (var row in world.Rows<ContentsPointMaster>().Where(row => server.Clock.Now.IsWithin(row.BeginningAt, row.EndAt)))
                state.SetPoints(world, row.Code, 1_000_000);
            // The deadline is 30 days away. Under a date 60 days ahead these presents are past it,
            // yet they must be there again once the date is right.
            for (var present = 0; present < 200; present++)
                state.Send(Codes.UnitCoin, 1, "おみやげ", server.Clock.Now.AddDays(30));
            state.Get<ItemsSection>().Amounts[Fairs.CoinOf(Fairs.NightMarket)] = 673;
        });

        // The dates are distances from the right date, while Spend takes a step from the current
        // one. For 7, 21 and 60 the steps are 7, 14 and 39, and the added 0 brings the clock back
        // with -60.
        var here = 0;
        foreach (var date in dates.Append(0))
        {
            await Spend(date - here);
            here = date;
        }
        var pass = (await player.Ok("GET", "battle_passes")).Find("user_data.battle_passes", "battle_pass_code", PassContent.Season);
        // Everything that should look the same whether or not the date was wrong: scores, points,
        // clears, the ceiling, the pass, the souvenirs and the fair's coins.
        var standing = string.Join(
            ' ',
            (await player.Ok("GET", "mini_game_threes/"))["best_score"],
            (await player.Ok("GET", $"events/top_data?event_code={Fairs.NightMarket}"))["user_data.contents_points.0.value"],
            (await player.Ok("GET", "quests")).Find("user_data.quests", "quest_code", quest).GetProperty("total_clear_count"),
            (await player.Ok("GET", "gachas")).Find("user_data.gacha_ceilings", "gacha_ceiling_code", "gacha_0002_ceiling"),
            pass.GetProperty("level"),
            pass.GetProperty("battle_pass_courses").GetArrayLength(),
            await Presents("おみやげ"),
            server.Get<PlayerStore>().Find(1)!.Peek<ItemsSection>().Amounts[Fairs.CoinOf(Fairs.NightMarket)]
        );
        // Checked within the run and kept out of the result, because a run with more dates rightly
        // earns more daily bonuses.
        Assert.Equal(bonuses, await Presents("日目の贈りもの"));

        // Five single days and a step of 23 make 28, so the round ends and its prizes fall due.
        for (var day = 0; day < 5; day++)
            await Spend(1);
        await Spend(23);
        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        // Compares only ranking prizes and rewards that hadn't been collected. Daily presents are
        // left out, as their number depends on the dates visited. Sorting removes differences in
        // the order of sending, and the standing goes first.
        return string.Join(
            '\n',
            presents
                .Where(static present => present.BodyText.Contains("ランキング") || present.BodyText.Contains("受け取っていなかった"))
                .Select(static present => $"{present.BodyText} {present.ItemCode} {present.Quantity}")
                .Order()
                .Prepend(standing)
        );

        // Searches the whole JSON text of a present, so the words may stand in any of its fields.
        async Task<int> Presents(string text) =>
            (await player.Ok("GET", "presents"))["user_data.present_boxes.presents"]
                .EnumerateArray()
                .Count(present => present.ToString().Contains(text));

        // Each date gives its presents, missions, draws, goods and stamina only once.
        async Task Spend(int later)
        {
            await server.ComeBack(player, later);
            // Add returns true only for a date that hasn't been visited in this run. The day is
            // the game's own, not the calendar's.
            var isNew = seen.Add(server.Clock.Now.GameDay());
            var today = (await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].GetArrayLength();
            // A new date must bring a bonus, and a repeated one must bring none.
            Assert.Equal(isNew, today > 0);
            bonuses += today;
            // These pages are opened on repeated dates too, to show that a mere visit gives
            // nothing twice.
            foreach (var path in (string[])["players/enter_home", "gachas?exchange_point=True", "missions"])
                await player.Ok("GET", path);
            // The four requests below stand for a mission, a draw, a purchase and stamina. They
            // share one expectation through Get.
            await Get("missions/complete", new { mission_code = MissionContent.CodeOf(MissionPages.Daily, MissionEnum.KIND.LoginDay, 1) });
            await Get("gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf("gacha_0010", 1) });
            await Get("shops/purchase_item", new { shop_item_code = "shop_0001_item_0000_0041", quantity = 2 });
            await Get("shops/buy_stamina", new { count = 5 });
            // Empties the stamina, so that a full store can't be the reason for a refusal on the
            // next evening.
            await server.Prepare<PlayerSection>(static state => state.Stamina = 0);

            // Uses isNew of the surrounding call: success on a new date, a dialog on one already
            // visited.
            async Task Get(string path, object what) =>
                Assert.Equal(isNew ? AppStatus.Success : AppStatus.Dialog, (await player.Post(path, what)).Status);
        }
    }
}
