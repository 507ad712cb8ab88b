using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>What comes round every four weeks has something for those who were there the last time.</summary>
public sealed class RoundsTests
{
    [Fact]
    public async Task WhatIsToldLateTakesNothingFromTheWeeksThatAreOver()
    {
        await using var server = await TestServer.Start();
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
                    foreach (var pass in (string[])[PassContent.Season, PassContent.Festival])
                        state.PassOf(server.Get<GameWorld>(), pass).Level = 12;
                    foreach (var row in points)
                        state.SetPoints(server.Get<GameWorld>(), row.Code, 1_000_000);
                });
        }
        var before = await Waiting(players[0]);
        server.Clock.Now = server.Clock.Now.AddDays(28);

        await players[0].Ok("POST", "units/reinforce", Growth.Of(1));
        await players[0].Ok("POST", "players/update_total_power");

        int[] waiting = [await Waiting(players[0]), await Waiting(players[1])];
        Assert.True(waiting[0] > before);
        Assert.Equal(waiting[1], waiting[0]);

        static async Task<int> Waiting(TestPlayer player)
        {
            await player.Login();
            return (await player.Ok("GET", "players/enter_home"))["present_box_receivable_count"].GetInt32();
        }
    }

    [Fact]
    public async Task AFairThatComesBackBeginsAnew()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("POST", "login_bonuses/receive");
        await player.Ok("GET", "battle_passes?mission_category_kind=99");
        await server.Change(state => state.PassOf(server.Get<GameWorld>(), PassContent.Festival).Level = 12);

        async Task<int> Level() =>
            (await player.Ok("GET", "battle_passes?mission_category_kind=99"))["user_data.battle_passes"]
                .EnumerateArray()
                .Where(pass => pass.GetProperty("battle_pass_code").GetString() == PassContent.Festival)
                .Sum(pass => pass.GetProperty("level").GetInt32());

        await Later(1);
        Assert.Equal(12, await Level());
        await Later(27);
        Assert.Equal(0, await Level());
        var bonus = (await player.Ok("POST", "login_bonuses/receive")).Find("login_bonuses", "login_bonus_code", "login_bonus_0003");
        Assert.Equal(1, bonus.GetProperty("previous_receive_day").GetInt32());

        async Task Later(int days)
        {
            server.Clock.Now = server.Clock.Now.AddDays(days);
            await player.Login();
        }
    }

    /// <summary>The machine's date is far off for an evening, then right again: each day has all that comes daily, and rounds go on.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(400)]
    [InlineData(-12_000)]
    public async Task AnEveningUnderAWrongDateTakesNothingAway(int days)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(10_000);
        await server.Prepare<ItemsSection>(static items => items.PaidGems = 10_000);
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                for (var present = 0; present < 150; present++)
                    state.Send(Codes.UnitCoin, 1, "おみやげ", server.Clock.Now.AddDays(30));
            });
        var presents = await Presents();
        await player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = PassContent.Season, will_level = 12 });
        await PlayTheDay();

        await server.ComeBack(player, days);
        await PlayTheDay();
        await server.ComeBack(player, 1 - days);

        Assert.True(await Presents() >= presents);
        await PlayTheDay();
        Assert.Equal(12, await PassLevel());
        await server.ComeBack(player);
        await PlayTheDay();
        await server.ComeBack(player, 27);
        await PlayTheDay();
        Assert.Equal(0, await PassLevel());

        async Task PlayTheDay()
        {
            Assert.NotEmpty((await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].EnumerateArray());
            await player.Ok("POST", "missions/complete", new { mission_code = MissionPages.Daily + "_001" });
            await player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf("gacha_0010", 1) });
            await player.Ok(
                "POST",
                "shops/purchase_item",
                new
                {
                    shop_item_code = "shop_0001_0003",
                    quantity = 2,
                    is_random = false,
                }
            );
            await player.Ok("POST", "shops/buy_stamina", new { count = 5 });
            await server.Prepare<PlayerSection>(static state => state.Stamina = 0);
        }

        async Task<int> Presents() => (await player.Ok("GET", "presents"))["user_data.present_boxes.total_count"].GetInt32();

        async Task<int> PassLevel() =>
            (await player.Ok("GET", "battle_passes?mission_category_kind=98"))["user_data.battle_passes"]
                .EnumerateArray()
                .Where(static pass => pass.GetProperty("battle_pass_code").GetString() == PassContent.Season)
                .Sum(static pass => pass.GetProperty("level").GetInt32());
    }

    /// <summary>A look at a later date gives the present evening nothing twice, and neither does a clock that is a little fast.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(2)]
    public async Task TheSameEveningComesOnlyOnce(int days)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("POST", "login_bonuses/receive");
        await server.ComeBack(player, days);
        await player.Ok("POST", "login_bonuses/receive");

        await server.ComeBack(player, -days);

        Assert.Empty((await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].EnumerateArray());
    }

    [Fact]
    public async Task DaysGoOnAfterAClockThatWasFastFromTheStart()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("POST", "login_bonuses/receive");
        await server.ComeBack(player, -10);
        for (var day = 0; day < 13; day++)
        {
            var isFirstVisit = day != 10;
            Assert.Equal(isFirstVisit, (await player.Ok("POST", "login_bonuses/receive"))["login_bonuses"].EnumerateArray().Any());
            await server.ComeBack(player);
        }
    }

    /// <summary>An empty battery leads into the past, curiosity to the next fairs. The weeks then go on, and pay, as if that had never been.</summary>
    [Theory]
    [InlineData(-8000)]
    [InlineData(-7)]
    [InlineData(60)]
    public async Task WhatGoesOnForWeeksOutlivesAnEveningUnderAWrongDate(int days) => Assert.Equal(await TwoWeeks(), await TwoWeeks(days));

    [Fact]
    public async Task WhoLooksAtOneFairAfterTheOtherGoesOnInTheFirst() =>
        Assert.Equal((await TwoWeeks()).Split('\n')[0], (await TwoWeeks(7, 21, 60)).Split('\n')[0]);

    /// <returns>How far the player is on the next day, and what has come by itself two weeks later.</returns>
    static async Task<string> TwoWeeks(params int[] days)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Win(Chapters.OpensFairs);
        await player.Login();
        await Visit();
        var world = server.Get<GameWorld>();
        var quest = world.Rows<QuestMaster>().First(static row => row.Code.StartsWith("quest_event_0001_stage")).Code;
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                state.Get<QuestsSection>().Quests.Find(record => record.QuestCode == quest)!.TotalClearCount = 3;
                state.Get<MiniGameSection>().Seasons["", world.Rows<MiniGameMaster>()[0].Code] = new()
                {
                    BestScore = 600_000,
                    DailyScores = { ["20310514"] = 440_000 },
                };
                foreach (var row in world.Rows<ContentsPointMaster>().Where(row => server.Clock.Now.IsWithin(row.BeginningAt, row.EndAt)))
                    state.SetPoints(world, row.Code, 1_000_000);
            });

        var here = 0;
        foreach (var day in days.Append(0))
        {
            await ComeBack(day - here);
            here = day;
        }
        await ComeBack(1);
        var state = server.Get<PlayerStore>().Find(1)!;
        var standing = (
            state.Peek<MiniGameSection>().Seasons[""].Values.Max(static season => season.BestScore),
            state.Peek<PointsSection>().Sums.Values.Sum(static periods => periods.Values.Sum(static sum => sum.Value)),
            state.Peek<QuestsSection>().Quests.Find(record => record.QuestCode == quest)?.TotalClearCount
        );
        await ComeBack(13);
        var presents = state
            .Peek<PresentsSection>()
            .Waiting.Where(static present => present.BodyText.Contains("ランキング") || present.BodyText.Contains("ポイント"))
            .Select(static present => $"{present.BodyText} {present.ItemCode} {present.Quantity}");
        return $"{standing}\n{string.Join('\n', presents.Order())}";

        async Task ComeBack(int later)
        {
            await server.ComeBack(player, later);
            await Visit();
        }

        async Task Visit()
        {
            await player.Ok("POST", "login_bonuses/receive");
            foreach (var path in (string[])["players/enter_home", "gachas", "mini_game_threes/", "missions"])
                await player.Ok("GET", path);
        }
    }
}
