/*
 * Plays through the quest endpoints: skipping, star boxes, stage treasures, hidden quests and the
 * parties of others. The tests win quests through the server helper, then send the same request
 * before and after a condition is met, so that a dialog followed by a success shows which
 * condition counts. Requests that lack a condition or repeat a finished step are expected to
 * return AppStatus.Dialog.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class QuestsTests
{
    /// <summary>
    /// Used both by the skip requests and by the look at other players' parties.
    /// </summary>
    const string First = "quest_01_0001";

    [Fact]
    public async Task Skipped_quests_give_the_same_as_fought_ones()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Without a win there is nothing to skip.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/quest_skip", Skip(1))).Status);
        await server.Win(First);

        var skipped = await player.Ok("POST", "quests/quest_skip", Skip(3));

        Assert.Equal((2, 1), (skipped["battle.kind"].GetInt32(), skipped["battle.result"].GetInt32()));
        // One result for each skip, not a sum.
        Assert.Equal(3, skipped["update_player_entity.reward.quest_result"].GetArrayLength());
        var quest = (await player.Login()).Find("user_data.quests", "quest_code", First);
        // One win and three skips make four clears, but only the skips count towards the daily
        // limit.
        Assert.Equal((4, 3), (quest.GetProperty("total_clear_count").GetInt32(), quest.GetProperty("daily_skip_count").GetInt32()));
        // The reward may itself bring stamina, which has to be added to the expected rest. Without
        // it, 120 less three times 6 would be 102.
        var refreshed = skipped["update_player_entity.reward.player.stamina"].GetInt32();
        Assert.Equal(120 - 3 * 6 + refreshed, int.Parse((await player.Get("quests")).Headers["stamina"]));

        // Ten skips a day, and ten again tomorrow.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/quest_skip", Skip(8))).Status);
        // Three skips were used, so eight more would make eleven and the whole request was
        // refused. The same eight pass once the day has changed.
        server.Clock.Now = server.Clock.Now.AddDays(1);
        await player.Login();
        await player.Ok("POST", "quests/quest_skip", Skip(8));
    }

    [Fact]
    public async Task Star_boxes_open_one_by_one_as_stars_are_won()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var quests = Enumerable.Range(1, 10).Select(place => Chapters.QuestCode(1, place)).ToArray();
        // Six quests with three stars each give the 18 stars.
        await server.Win(quests[..6]);

        // 18 of 30 stars are enough for the first of three boxes, but not for the second, which needs 20.
        var box = new { quest_group_code = Chapters.GroupCode(1) };
        // The request names only the chapter. The server itself picks the next unopened box, so
        // repeating one body opens them in order.
        var first = await player.Ok("POST", "quests/receive_saint_box", box);
        Assert.Equal("chapter_0001_001", first["user_data.quest_group_achievements.0.latest_received_achievement_code"].GetString());
        Assert.Equal(50, first["reward.gem.free"].GetInt32());
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/receive_saint_box", box)).Status);

        // Six of these ten were won before. Their stars don't count twice, and the total is 30.
        await server.Win(quests);
        await player.Ok("POST", "quests/receive_saint_box", box);
        await player.Ok("POST", "quests/receive_saint_box", box);
        // All three boxes are open, so a fourth request finds none.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/receive_saint_box", box)).Status);
        Assert.Equal(
            "chapter_0001_003",
            (await player.Login())["user_data.quest_group_achievements.0.latest_received_achievement_code"].GetString()
        );
    }

    [Fact]
    public async Task The_treasure_of_a_stage_opens_the_next_one()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 12);
        var treasure = new { quest_stage_code = "grudge_0001_1" };
        // The treasure is closed until the quests of its stage are won.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/receive_stage_reward", treasure)).Status);
        // The quest that opens this content has to be won before the three quests of the stage.
        await server.Win(
            Tarvo.Server.Content.GrudgeContent.OpenedBy(0),
            "quest_grudge_0001_1_1",
            "quest_grudge_0001_1_2",
            "quest_grudge_0001_1_3"
        );
        var next = BattleClient.Request("quest_grudge_0001_2_1");
        // All quests of the first stage are won, and the next is still closed: the treasure is
        // what's missing.
        Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", next)).Status);

        Assert.Equal(100, (await player.Ok("POST", "quests/receive_stage_reward", treasure))["reward.gem.free"].GetInt32());

        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/receive_stage_reward", treasure)).Status);
        // The request that was refused above now succeeds, with only the treasure taken in
        // between.
        await player.Ok("POST", "battles/start", next);
    }

    [Fact]
    public async Task Hidden_quests_take_ink_and_ask_for_tea()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var (ink, hidden) = (Codes.InkOf(Chapters.All[0].Inks[0]), new { quest_code = "quest_hard_0001_3" });
        // Ink is plentiful, but the tea leaves are one short of the ten needed.
        await server.Give(1, (ink, 30), (Codes.TeaLeaves, 9));
        // At this point the hard quest before the hidden one hasn't been won either.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/release", hidden)).Status);
        await server.Win("quest_hard_0001_2");
        // The quest before it is won now, so the missing tea leaf is the remaining reason.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/release", hidden)).Status);
        await server.Give(1, (Codes.TeaLeaves, 10));

        var released = await player.Ok("POST", "quests/release", hidden);

        Assert.Equal("quest_hard_0001_3", released["user_data.quests.0.quest_code"].GetString());
        // 25 of the 30 ink are gone.
        Assert.Equal(5, released.Find("user_data.items", "item_code", ink).GetProperty("quantity").GetInt32());
        // A quest can be released once, and an ordinary quest not at all.
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/release", hidden)).Status);
        Assert.Equal(AppStatus.Dialog, (await player.Post("quests/release", new { quest_code = First })).Status);
    }

    [Fact]
    public async Task Other_players_show_their_parties()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // This test creates no second player, so the parties listed don't depend on others having
        // signed in.
        var parties = (await player.Ok("GET", $"quests/clear_parties?quest_code={First}"))["clear_parties"];
        Assert.True(parties.GetArrayLength() > 0);
        Assert.All(parties.EnumerateArray(), entry =>
        {
            Assert.NotEqual("", entry.GetProperty("player_info").GetProperty("player_name").GetString());
            // Four entries are expected in the first squad of each party.
            Assert.Equal(4, entry.GetProperty("clear_party").GetProperty("squads")[0].GetProperty("squad_units").GetArrayLength());
        });
    }

    static object Skip(int count) =>
        new
        {
            quest_code = First,
            count,
            mission_category_code = "",
        };
}
