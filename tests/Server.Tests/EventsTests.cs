/*
 * Tests fairs, adventures, stories and rankings through the server's own endpoints, with a new
 * server and player for each test. State that would take long to earn is written straight into the
 * store for player 1; the calls under test then go out as requests, and their JSON replies are
 * read by dotted paths. Where dates matter, a test moves the server's clock, mostly followed by a
 * login.
 */
using System.Text.Json;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class EventsTests
{
    [Fact]
    public async Task A_later_chapter_of_a_map_needs_the_keys_of_the_one_before()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 12);
        // Four keys are too few, as the refusal shows. The same request passes later with nothing
        // added but one battle in the first chapter, so that battle has to bring the rest.
        await server.Give(1, (Fairs.KeyOf(Fairs.NightMarket, 2), 4));
        var later = BattleClient.Request(Fairs.QuestOf(Fairs.NightMarket, 2, 1));
        await server.Refuses(player, "battles/start", later);

        await BattleClient.Play(player, Fairs.QuestOf(Fairs.NightMarket, 1, 1));

        await player.Ok("POST", "battles/start", later);
    }

    [Fact]
    public async Task Coins_of_a_fair_count_as_points()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 12);
        var quest = $"quest_{Fairs.GroupOf(Fairs.NightMarket, 1)}_1";

        // Friends of the fair are among the twelve, so there is an extra drop.
        var won = await BattleClient.Play(player, quest);
        var drops = won["update_player_entity.reward.quest_result.0.drops"].EnumerateArray();
        Assert.Contains(drops, drop => drop.GetProperty("drop_kind").GetInt32() == 5);

        var top = await player.Ok("GET", $"events/top_data?event_code={Fairs.NightMarket}&mission_category_code=");
        // The coins held come from a new login and the points from the fair's own page, so two
        // separate answers have to agree. None are spent in between, which would part them.
        var coins = (await player.Login())
            .Find("user_data.items", "item_code", Fairs.CoinOf(Fairs.NightMarket))
            .GetProperty("quantity")
            .GetInt32();
        Assert.True(coins >= 50);
        Assert.Equal(coins, top["user_data.contents_points.0.value"].GetInt32());
        Assert.Equal(1, top.Find("user_data.quests", "quest_code", quest).GetProperty("total_clear_count").GetInt32());
        // The fair's page may list its own quests only; this one, from outside the fair, also
        // serves for comparison below.
        Assert.DoesNotContain(top["user_data.quests"].EnumerateArray(), other =>
            other.GetProperty("quest_code").GetString() == "quest_01_0001"
        );

        // Each first win brings a lantern: a red one, then a blue one for health. They help in the fair's quests only.
        Assert.Equal(200, top["user_data.quest_revised_statuses.0.offense"].GetInt32());
        // Cuts off the final 1 and puts a 2 there, which gives the second quest of the same group.
        await BattleClient.Play(player, quest[..^1] + "2");
        // The two requests differ in the quest alone, so the higher health in the fair comes from
        // the lantern.
        Assert.True(await Health(quest) > await Health("quest_01_0001"));

        async Task<int> Health(string where) =>
            (await player.Ok("POST", "battles/start", BattleClient.Request(where)))["battle_party.battle_units.0.max_hp"].GetInt32();
    }

    /// <summary>A tenth of the few coins that an easy quest brings is less than one.</summary>
    [Fact]
    public async Task A_friend_of_the_fair_finds_more_coins_in_easy_quests_too()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var quest = Fairs.QuestOf(Fairs.NightMarket, 1, 1);
        await server.Win(quest);
        var skipped = await player.Ok(
            "POST",
            "quests/quest_skip",
            new
            {
                quest_code = quest,
                count = 10,
                mission_category_code = "",
            }
        );
        var drops = skipped["update_player_entity.reward.quest_result"]
            .EnumerateArray()
            .SelectMany(static result => result.GetProperty("drops").EnumerateArray());
        // This counts drops, not the coins in them. With fewer than ten coins a tenth rounds down
        // to nothing, and the lower limit of 1 catches that. The upper limit is two for each of
        // the ten skips.
        Assert.InRange(drops.Count(static drop => drop.GetProperty("drop_kind").GetInt32() == (int)RewardItem2DTO.DropKind.Event), 1, 20);
    }

    [Fact]
    public async Task Extra_drops_match_the_list_of_bonuses()
    {
        await using var server = await TestServer.Start();
        var (fair, quest) = (Fairs.LampNight, Fairs.QuestOf(Fairs.LampNight, 1, 1));
        // Moves on day by day until a challenge section of the fair is running, before the player
        // is made. The content must hold such a section, as the loop has no other end.
        while (!server.Get<Almanac>().At(server.Clock.Now).Rows<EventSectionMaster>().Any(IsOn))
            server.Clock.Now = server.Clock.Now.AddDays(1);
        var player = await server.Player();
        await server.Raise(60, 12);
        await server.Win(quest);

        // The list adds up whole rates, so only a single one is shown correctly.
        var world = server.Get<Almanac>().At(server.Clock.Now);
        // A row whose table can't be found doesn't match the pattern either, so it isn't counted
        // as a rate.
        Assert.Single(world.Of<EventEffectUnitMaster>(row => row.EffectGroupCode, fair + "_friends"), row =>
            world.Find<EventDropEffectTableMaster>(row.DropEffectTableCode) is { IsRate: true }
        );

        // Each quest drops coins, and sometimes twice.
        var found = 0;
        // Ten skips on each of three days make 30 quests. The clock moves before the login, so
        // that the login belongs to the new day.
        for (var day = 0; day < 3; day++, server.Clock.Now = server.Clock.Now.AddDays(1), await player.Login())
            found += (
                await player.Ok(
                    "POST",
                    "quests/quest_skip",
                    new
                    {
                        quest_code = quest,
                        count = 10,
                        mission_category_code = "",
                    }
                )
            )["update_player_entity.reward.quest_result"].EnumerateArray().SelectMany(static result => result.GetProperty("drops").EnumerateArray()).Count(drop => drop.GetProperty("drop_kind").GetInt32() == (int)RewardItem2DTO.DropKind.Drop && IsCoin(drop));
        // One drop for each of the 30 quests would give 30, so 31 asks for at least one double.
        // Doubling every time would give 60, which is above the limit of 50.
        Assert.InRange(found, 31, 50);

        bool IsOn(EventSectionMaster row) =>
            row.IsChallenge && row.EventCode == fair && server.Clock.Now.IsWithin(row.BeginningAt, row.EndAt);

        // Looks for the coin's code anywhere in the drop's JSON text, whichever property holds it.
        bool IsCoin(JsonElement drop) => drop.ToString().Contains(Fairs.CoinOf(fair));
    }

    [Fact]
    public async Task Points_beyond_the_last_step_bring_its_reward_again_and_again()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 12);
        // Starts one point short of 12,000, a multiple of the 2,000 named in the present's text,
        // so the first win passes that mark. The second win must not bring the reward again.
        await server
            .Get<State.PlayerStore>()
            .Change(1, state => state.SetPoints(server.Get<GameWorld>(), Fairs.NightMarket + "_points", 11_999));

        for (var win = 0; win < 2; win++)
            await BattleClient.Play(player, Fairs.QuestOf(Fairs.NightMarket, 1, 1));

        var presents = server.Get<State.PlayerStore>().Find(1)!.Peek<State.PresentsSection>().Waiting;
        // Other presents may be waiting as well, so the text, "every 2,000 points", picks out this
        // one. Assert.Single returns the match, whose item is then checked.
        Assert.Equal(Codes.GachaTicket, Assert.Single(presents, present => present.BodyText.Contains("2,000Ptごと")).ItemCode);
    }

    [Fact]
    public async Task Gems_open_the_next_stage_of_an_adventure_once_it_is_won_and_the_day_has_come()
    {
        await using var server = await TestServer.Start();
        // The first day of the adventure's next round.
        server.Clock.Now = server.Clock.Now.AddDays(15);
        var player = await server.Player();
        // Opening a stage costs 50, as the 70 left below show. The refusals after it are therefore
        // not for want of gems at that price.
        await server.GiveGems(120);
        var second = Fairs.QuestOf(Fairs.WaxFeast, 2, 1);

        // The conditions are tried one by one: first neither win nor day, then the win without the
        // day. With both met, the stage still stays hidden until it is paid for.
        Assert.Equal(AppStatus.Dialog, (await Open(1)).Status);
        await Win(Fairs.QuestOf(Fairs.WaxFeast, 1, 3));
        Assert.Equal(AppStatus.Dialog, (await Open(1)).Status);
        await PassDays(2);
        Assert.DoesNotContain(second, await Known());
        Assert.Equal(AppStatus.Dialog, (await Open(2)).Status);

        var opened = await Open(1);
        Assert.Equal(second, opened["user_data.quests.0.quest_code"].GetString());
        Assert.Equal(70, opened["user_data.gem.free"].GetInt32());
        // A stage can't be bought twice, and the one after it stays closed because the second
        // hasn't been won yet.
        Assert.Equal(AppStatus.Dialog, (await Open(1)).Status);
        Assert.Equal(AppStatus.Dialog, (await Open(2)).Status);

        // The player can't return to the first stage's map, so its boxes come by mail as soon as there are enough stars.
        Assert.Equal([Codes.FreeGem, Codes.UnitCoin], BoxesOf("蜜集め"));
        await Win(Fairs.QuestOf(Fairs.WaxFeast, 1, 1));
        await Win(Fairs.QuestOf(Fairs.WaxFeast, 1, 2));
        await player.Ok("POST", "quests/quest_skip", new { quest_code = Fairs.QuestOf(Fairs.WaxFeast, 1, 1), count = 1 });
        // The two boxes from before and four more. Nothing here accepts presents, so they stay in
        // the list and the counts only grow.
        Assert.Equal(6, BoxesOf("蜜集め").Count);
        // Wins in the second stage make the next check stricter, as even these must not carry over
        // into the new round.
        await Win(second);
        await Win(Fairs.QuestOf(Fairs.WaxFeast, 2, 2));

        // In its next round, it begins at its first stage again.
        await PassDays(28);
        Assert.DoesNotContain(second, await Known());
        Assert.Equal(AppStatus.Dialog, (await Open(1)).Status);
        // The first stage's boxes are still six, so the new round hasn't sent them again.
        Assert.Equal((6, 4), (BoxesOf("蜜集め").Count, BoxesOf("蝋とかし").Count));

        // The argument is the stage already finished, not the one wanted: Open(1) asks for the
        // second. The reply comes back unchecked, so that callers can expect a refusal.
        Task<TestReply> Open(int stage) =>
            player.Post("events/liberation_next_quest", new { quest_group_code = Fairs.GroupOf(Fairs.WaxFeast, stage) });

        // Writes the win into the state without a battle, so no party or strength is needed.
        Task Win(string quest) => server.Change(state => state.Win(server.Get<GameWorld>(), quest));

        Task PassDays(int days)
        {
            server.Clock.Now = server.Clock.Now.AddDays(days);
            return player.Login();
        }

        // Presents are told apart by the stage's name in their text. Their order is kept, and the
        // first check relies on it.
        List<string> BoxesOf(string stage) =>
            [
                .. server
                    .Get<State.PlayerStore>()
                    .Find(1)!
                    .Peek<State.PresentsSection>()
                    .Waiting.Where(present => present.BodyText.Contains(stage))
                    .Select(static present => present.ItemCode),
            ];

        async Task<List<string?>> Known() =>
            [
                .. (await player.Ok("GET", "quests"))["user_data.quests"]
                    .EnumerateArray()
                    .Select(quest => quest.GetProperty("quest_code").GetString()),
            ];
    }

    [Fact]
    public async Task Stories_open_on_request_and_reward_their_reader_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        var told = await player.Ok("GET", "stories/build_scenes?story_code=story_main_quest_01_0001&with_read=False");

        Assert.Equal("story_main_quest_01_0001", told["master.story_masters.0.code"].GetString());
        var lines = told["master.story_scene_masters"].EnumerateArray().Select(line => line.GetProperty("line_num").GetInt32()).ToList();
        // Lines must be numbered from 1 without gaps and arrive in that order: three lines have to
        // read 1, 2, 3.
        Assert.Equal(Enumerable.Range(1, lines.Count), lines);
        Assert.True(lines.Count > 2 && told["master.story_scene_effect_masters"].GetArrayLength() > 0);

        // Counted beforehand, as a new player may already have presents waiting.
        var presents = (await player.Get("presents"))["user_data.present_boxes.total_count"].GetInt32();
        for (var reading = 0; reading < 2; reading++)
            Assert.Empty(
                (await player.Ok("POST", "stories/read", new { story_code = "story_main_quest_01_0001" }))["reward.items"].EnumerateArray()
            );
        // The reward goes to the present box, which is why both replies list no items. Two
        // readings add just one present.
        Assert.Equal(presents + 1, (await player.Get("presents"))["user_data.present_boxes.total_count"].GetInt32());
        Assert.Equal(AppStatus.Dialog, (await player.Post("stories/read", new { story_code = "nothing" })).Status);
    }

    [Theory]
    [InlineData("players/power_ranking_top")]
    [InlineData("collection_book/ranking_top")]
    public async Task Everybody_has_a_rank_among_the_others(string path)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var ranking = await player.Ok("GET", path);
        var lines = ranking["rankings"].EnumerateArray().Select(line => line.GetProperty("value").GetInt64()).ToList();
        // Sorting must change nothing, so values never rise down the list; equal ones may stand
        // side by side.
        Assert.Equal(lines.OrderDescending(), lines);
        Assert.InRange(ranking["current_player_ranking.rank"].GetInt32(), 1, ranking["bottom_rank"].GetInt32());
        var rival = ranking["rankings.0.player_display_id"].GetString();
        // The display id from the ranking has to lead to a profile of the same name, so those
        // listed can be looked up like players.
        Assert.Equal(
            ranking["rankings.0.player_name"].GetString(),
            (await player.Ok("GET", $"players/profiles?display_id={rival}"))["user_data.profile.player_name"].GetString()
        );
    }
}
