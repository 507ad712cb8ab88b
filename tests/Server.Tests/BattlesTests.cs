/*
 * Fights battles the way the game does: a start request, a socket on which the fight runs, and a
 * finish request that hands out the result. BattleClient plays the game's part on the socket,
 * while the tests break off at different points and check stamina, wins and the saved state. A
 * battle is settled by the finish request, or by the next login if the game never asked. The
 * server notices a lost player or stores a win in its own time, so the waiting helpers must run
 * before a test moves the clock, restarts the server or looks at the state. They look up player 1,
 * the first one created.
 */
using System.Net.WebSockets;
using System.Text.Json;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

public class BattlesTests
{
    /// <summary>
    /// Open to a new player from the start, unlike quest_01_0002, which is refused until this one
    /// has been won.
    /// </summary>
    const string First = "quest_01_0001";

    [Fact]
    public async Task A_new_player_wins_the_first_quest_and_keeps_what_it_brings()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        var finish = await BattleClient.Play(player, First);

        // The last number is the outcome: 1 for a win, as opposed to the 3 that a surrender gives
        // in the tests below.
        Assert.Equal((1, 3, 1), (finish["battle.kind"].GetInt32(), finish["battle.status"].GetInt32(), finish["battle.result"].GetInt32()));
        Assert.InRange(finish["total_time"].GetInt32(), 5, 60);
        // The lower bound catches an empty report, whose sum would be 0.
        Assert.InRange(Sum(finish["battle_report.give"]), 1, finish["battle_report.total_damage"].GetInt32());
        var drops = finish["update_player_entity.reward.quest_result.0.drops"].EnumerateArray().ToList();
        Assert.Contains(drops, drop => drop.GetProperty("drop_kind").GetInt32() == 2);
        Assert.Equal(
            [0, 1, 2],
            drops.Where(drop => drop.GetProperty("drop_kind").GetInt32() == 4).Select(drop => drop.GetProperty("index").GetInt32())
        );
        Assert.Equal(
            [First, "quest_01_0002"],
            finish["update_player_entity.user_data.quests"].EnumerateArray().Select(quest => quest.GetProperty("quest_code").GetString())
        );
        // A new player has 120 stamina and the quest costs 6.
        Assert.Equal(114, int.Parse(finish.Headers["stamina"]));

        // The result is sent only once, and is saved.
        Assert.False((await player.Ok("POST", "battles/finish")).Body.TryGetProperty("battle", out _));
        await server.Restart();
        player.Address = server.Address;
        var login = await player.Login();
        Assert.Equal(1, login.Find("user_data.quests", "quest_code", First).GetProperty("total_clear_count").GetInt32());
        Assert.Equal(3, login.Find("user_data.quests", "quest_code", First).GetProperty("completed_mission_codes").GetArrayLength());
        Assert.Equal(First, login["user_data.player.last_main_quest_code"].GetString());
        Assert.Equal(finish["update_player_entity.user_data.gem.free"].GetInt32(), login["user_data.gem.free"].GetInt32());
    }

    [Fact]
    public async Task A_battle_that_outlasts_the_week_still_counts_as_won()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // A Monday, one minute before four in the morning. Two minutes later it is 4:01 and
        // another game week, so the battle starts in one week and is finished in the next.
        server.Clock.Now = new DateTimeOffset(2031, 5, 19, 3, 59, 0, TimeSpan.FromHours(9));
        // Without a new login after the clock was moved, the start could be refused as
        // DateChanged, just as the second one is below.
        await player.Login();
        var start = await player.Ok("POST", "battles/start", BattleClient.Request(First));
        await using var battle = new BattleClient(player, start.Body);
        await battle.Connect();
        await battle.Fight();
        server.Clock.Now = server.Clock.Now.AddMinutes(2);

        // The finish request is still answered after the change of date, whereas a new battle has
        // to wait for a login.
        Assert.Equal(1, (await battle.Finish())["battle.result"].GetInt32());

        Assert.Equal(AppStatus.DateChanged, (await player.Post("battles/start", BattleClient.Request(First))).Status);
        Assert.Equal(1, (await player.Login()).Find("user_data.quests", "quest_code", First).GetProperty("total_clear_count").GetInt32());
    }

    [Fact]
    public async Task Frames_report_the_whole_battle_in_order()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body;
        await using var battle = new BattleClient(player, start);
        await battle.Connect();
        Assert.Equal(0, await battle.Mode());
        await battle.Fight();

        // Heroes and enemies share one numbering, so an index alone tells which unit is meant.
        var indexes = start
            .GetProperty("battle_party")
            .GetProperty("battle_units")
            .EnumerateArray()
            .Concat(start.GetProperty("enemies").EnumerateArray());
        Assert.Equal(indexes.Count(), indexes.Select(unit => unit.GetProperty("battle_index").GetInt32()).Distinct().Count());
        var sync = battle.Actions("sync_all").First();
        Assert.Equal((1, 0), (sync.GetProperty("wave").GetInt32(), sync.GetProperty("battle_state").GetInt32()));
        // Exactly one such action arrives in this quest; the one added is the first wave, which is
        // there from the start.
        Assert.Equal(2, battle.Actions("gush_enemy").Count() + 1);

        var times = battle.Frames.Select(frame => frame.GetProperty("time").GetInt32()).ToList();
        // Sorting must change nothing: frames may share a time, but none may go back. The same
        // holds for the serials of the targets below.
        Assert.Equal(times.Order(), times);
        var serials = battle
            .Actions("ability")
            .SelectMany(info => info.GetProperty("targets").EnumerateArray())
            .Select(unit => unit.GetProperty("info_unixTime_serial").GetInt64())
            .ToList();
        Assert.Equal(serials.Order(), serials);

        // Only the last blow of a hero is marked as the one that ends the battle.
        var blows = battle.Actions("ability").ToList();
        Assert.Equal([blows[^1]], blows.Where(blow => blow.GetProperty("final_attack").GetBoolean()));
        Assert.Equal(1, blows[^1].GetProperty("actor").GetProperty("unit_type").GetInt32());
        Assert.Equal(0, blows[^1].GetProperty("targets")[0].GetProperty("real_hp").GetInt32());
    }

    [Fact]
    public async Task A_special_ability_stops_the_battle_until_it_was_shown_even_after_a_reconnection()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 4);
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(DamageChallengeContent.DamageQuest))).Body;
        await using var battle = new BattleClient(player, start);
        await battle.Connect();
        // The second argument holds bare JSON members, without braces, that are added to the
        // message.
        await battle.Send("start", "\"accel\":true");
        Assert.False(await UseFinale());

        // For a while, this boss raises the cost of special abilities by half.
        while (Points() < 1500)
            await battle.Receive();

        // At least 1500 points are there now, which is the usual price of 1000 and half as much
        // again, so the ability can be paid for with or without the boss's surcharge.
        Assert.True(await UseFinale());
        // Compares the last two frames, the one before the ability and the one that answers it.
        // Nothing may be received between the call above and this line, or the price would be
        // looked for in the wrong pair.
        Assert.InRange(Points(^2) - Points(), 1000, 1500);
        var time = battle.Frames[^1].GetProperty("time").GetInt32();

        // The connection breaks. A stranger can't take the player's place, but the player can.
        await Assert.ThrowsAsync<WebSocketException>(() => battle.Connect(key: 1));
        await battle.Connect();
        // The client has missed what happened in between, so it asks for the whole state, which
        // must say that the battle is still paused.
        await battle.Send("sync_all");
        var sync = await battle.Await("sync_all");
        Assert.Equal(
            (true, 2, 1),
            (
                sync.GetProperty("is_paused").GetBoolean(),
                sync.GetProperty("battle_pause_type").GetInt32(),
                sync.GetProperty("battle_state").GetInt32()
            )
        );
        // No battle time has passed since the ability was used, neither during the break nor after
        // the reconnection.
        Assert.Equal(time, battle.Frames[^1].GetProperty("time").GetInt32());
        // This message ends the pause; only then does the next action arrive with a later time.
        await battle.Send("finish_special_ability");
        await battle.Await("ability");
        Assert.True(battle.Frames[^1].GetProperty("time").GetInt32() > time);

        await battle.Send("surrender");
        await battle.Await("battle_result");
        Assert.Equal(3, (await battle.Finish())["battle.result"].GetInt32());

        // Reads the latest frame unless told otherwise. The default is null because an index from
        // the end is no constant and can't be a default value in C#.
        double Points(Index? frame = null) =>
            battle.Frames[frame ?? ^1].GetProperty("data").GetProperty("player_infos")[0].GetProperty("special_point").GetDouble();

        // Asks for the first special ability of a hero and waits for the server's verdict. Too few
        // points are an ordinary answer with is_success false, not an error, so the battle goes on
        // and the ability can be tried again.
        async Task<bool> UseFinale()
        {
            var hero = battle.Hero(1);
            // A JsonElement prints text without its quotation marks, so they are added around the
            // ability code, while the battle index is a number and goes without.
            await battle.Send(
                "special_ability",
                $"\"player_unit\":true,\"battle_index\":{hero.GetProperty("battle_index")},\"ability_code\":\"{hero.GetProperty("special_ability_codes")[0]}\",\"manual_flg\":true"
            );
            return (await battle.Await("special_use_result")).GetProperty("is_success").GetBoolean();
        }
    }

    /// <summary>A client that reads nothing doesn't answer pings either, like a laptop with its lid closed.</summary>
    [Fact]
    public async Task A_battle_waits_for_a_computer_that_falls_asleep()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await using var battle = new BattleClient(player, (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body);
        await battle.Connect();
        // The answer proves that the server has taken up the connection. From then on the test
        // receives nothing, and the socket stays open, so the server has to find out by itself
        // that nobody is there.
        await battle.Send("sync_all");
        await battle.Await("sync_all");

        // The helper has no time limit of its own, so one minute is set here; otherwise a server
        // that never notices would hang the test.
        await UntilDeserted(server).WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);
    }

    [Fact]
    public async Task Surrender_costs_the_quests_price_and_brings_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(First, isBuffed: true))).Body;
        await using var battle = new BattleClient(player, start);
        await battle.Connect();
        await battle.Send("sync_all");
        Assert.True((await battle.Await("sync_all")).GetProperty("is_use_quest_buff").GetBoolean());
        // A message that the server can't make sense of must not end the connection, or the
        // surrender after it would get no answer.
        await battle.Send("nonsense", "\"pause\":\"perhaps\"");
        await battle.Send("surrender");
        await battle.Await("battle_result");

        var finish = await battle.Finish();

        Assert.Equal(3, finish["battle.result"].GetInt32());
        Assert.Equal(0, finish["update_player_entity.user_data.quests.0.total_clear_count"].GetInt32());
        Assert.Equal(0, finish["update_player_entity.reward.quest_result.0.drops"].GetArrayLength());
        // The buffed quest costs 12 of the 120 stamina, twice the 6 of the plain one, and
        // surrendering gives none of it back.
        Assert.Equal(108, int.Parse(finish.Headers["stamina"]));
    }

    [Fact]
    public async Task A_battle_that_never_began_costs_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body;
        // The socket is opened and closed again without a start message, so no fight has begun.
        await using (var battle = new BattleClient(player, start))
            await battle.Connect();
        // The clock may move only when the server has noticed the departure, so that the battle is
        // already abandoned when the five hours pass.
        await UntilDeserted(server);

        // The stamina that has recovered in the meantime isn't given twice.
        server.Clock.Now = server.Clock.Now.AddHours(5);
        await player.Login();
        Assert.Equal("120", (await player.Get("quests")).Headers["stamina"]);
        var counted = server.Get<PlayerStore>().Find(1)!.Peek<MissionsSection>().Progress;
        var spending = server.Get<GameWorld>().Rows<MissionMaster>().Where(row => row.Kind == MissionEnum.KIND.UseStamina);
        // Not even an entry with a zero may exist: stamina that was given back must leave no trace
        // in the missions that count spending.
        Assert.DoesNotContain(spending, row => counted.ContainsKey(row.Code));
    }

    [Fact]
    public async Task A_battle_that_the_server_lost_never_took_place()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body;
        // While the server still knows an unfinished battle, asking for its result is an error.
        // After the restart below, the same request succeeds and simply contains no battle.
        Assert.Equal(AppStatus.BattleMismatch, (await player.Post("battles/finish")).Status);
        await using var battle = new BattleClient(player, start);
        await battle.Connect();
        await battle.Send("start");
        // One frame received shows that the fight is really under way when the server goes down.
        await battle.Receive();

        await server.Restart();
        player.Address = server.Address;
        var finish = await player.Ok("POST", "battles/finish");

        Assert.False(finish.Body.TryGetProperty("battle", out _));
        // The price of 6 was taken at the start and is back after the loss, so the full 120 are
        // there.
        Assert.Equal(120, int.Parse(finish.Headers["stamina"]));
    }

    /// <param name="endsServer">Whether the game's own server ends with it.</param>
    /// <param name="isKilled">Whether the server is killed, without time to shut down.</param>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(true, false, true)]
    [InlineData(true, true, true)]
    public async Task A_won_battle_counts_even_if_the_game_was_closed_before_the_result_was_sent(
        bool endsServer,
        bool isKilled,
        bool atLastBlow
    )
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body;
        // The block closes the socket without a finish request, so the win has to be counted by
        // the login further down.
        await using (var battle = new BattleClient(player, start))
        {
            await battle.Connect();
            await battle.Fight(toLastBlow: atLastBlow);

            // Another device of the player may call the server while the battle is on.
            if (!atLastBlow)
                Assert.Equal(0, await Wins());
        }

        await UntilDeserted(server);
        // A killed server can't save anything on its way out, so the outcome has to be in the
        // player's state before. In an orderly restart the shutdown must take care of it, and the
        // test deliberately doesn't wait.
        if (isKilled)
            await UntilKept(server);
        if (endsServer)
        {
            await server.Restart(isKilled);
            // The restarted server has to be addressed anew; the player's requests would otherwise
            // go to the old address.
            player.Address = server.Address;
        }

        // Exactly one: the login settles the battle that was left behind, and does so once.
        Assert.Equal(1, await Wins());

        async Task<int> Wins() =>
            (await player.Login()).Find("user_data.quests", "quest_code", First).GetProperty("total_clear_count").GetInt32();
    }

    /// <summary>
    /// The clock is also turned back, so the comparison must ask whether the date is another one,
    /// not just whether it is later.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public async Task A_win_that_is_settled_on_another_date_uses_no_try_of_that_day(int days)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await FightAndLeave(server, player, First);
        server.Clock.Now = server.Clock.Now.AddDays(days);

        var quest = (await player.Login()).Find("user_data.quests", "quest_code", First);

        // The win is added to the total, but the count of the day on which the player logs in
        // stays at 0.
        Assert.Equal((1, 0), (quest.GetProperty("total_clear_count").GetInt32(), quest.GetProperty("daily_clear_count").GetInt32()));
    }

    /// <summary>In the fair's next round, the battle's quest isn't open yet.</summary>
    [Fact]
    public async Task A_battle_left_open_in_a_fairs_last_round_doesnt_block_the_login()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 4);
        await FightAndLeave(server, player, Fairs.QuestOf(Fairs.NightMarket, 1, 2), async () =>
        {
            // This login happens with the battle's socket still open. The one after the helper
            // returns finds the battle deserted, so both situations are covered.
            server.Clock.Now = server.Clock.Now.AddDays(28);
            await player.Login();
        });

        await player.Login();
        // An ID of 0 means that no battle is open any more.
        Assert.Equal(0, server.Get<PlayerStore>().Find(1)!.Peek<BattlesSection>().BattleID);
    }

    [Fact]
    public async Task A_battle_that_a_full_disk_prevents_leaves_the_won_one_before_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await using var battle = new BattleClient(player, (await player.Ok("POST", "battles/start", BattleClient.Request(First))).Body);
        await battle.Connect();
        await battle.Fight();
        // The win must be stored before writing is made impossible, or there would be nothing to
        // fall back on.
        await UntilKept(server);

        // A folder in the file's place makes writing fail.
        var obstacle = Directory.CreateDirectory(Path.Combine(server.StateFolder, "players", "1.json.new"));
        Assert.Equal(AppStatus.ServerError, (await player.Post("battles/start", BattleClient.Request(First))).Status);
        // Removed before the finish request, which has to save the player again.
        obstacle.Delete();

        // The failed start must not have replaced the earlier battle, whose result can still be
        // fetched.
        Assert.Equal(1, (await battle.Finish())["battle.result"].GetInt32());
    }

    [Theory]
    [InlineData("nothing", false)]
    [InlineData("quest_01_0002", false)]
    [InlineData("quest_tower_0001_table_1_2", false)]
    [InlineData("quest_tournament_0001_3", false)]
    [InlineData("quest_all_out_battle_0001_1", false)]
    [InlineData("quest_event_0005_stage_1_1", false)]
    [InlineData("quest_work_0001_1", false)]
    [InlineData("quest_damage_0001", true)]
    public async Task Quests_that_cannot_be_played_now_are_refused(string quest, bool isBuffed)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", BattleClient.Request(quest, isBuffed))).Status);

        // A refusal must come before anything is changed: no battle is left open, and the stamina
        // is still the full 120.
        Assert.Equal(0, server.Get<PlayerStore>().Find(1)!.Peek<BattlesSection>().BattleID);
        Assert.Equal("120", (await player.Get("quests")).Headers["stamina"]);
    }

    /// <summary>Fights a battle, but closes the game before it asks for the result.</summary>
    /// <param name="meanwhile">Called after the fight, before the game is closed.</param>
    static async Task FightAndLeave(TestServer server, TestPlayer player, string quest, Func<Task>? meanwhile = null)
    {
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(quest))).Body;
        await using (var battle = new BattleClient(player, start))
        {
            await battle.Connect();
            await battle.Fight();
            if (meanwhile != null)
                await meanwhile();
        }

        // When this returns, the server knows that the player is gone, so callers can log in or
        // change the clock at once.
        await UntilDeserted(server);
    }

    /// <summary>
    /// Looks every 10 milliseconds whether the server has noticed that player 1 left. The battle
    /// must still be in the hall, since a missing one ends in a null reference.
    /// </summary>
    static async Task UntilDeserted(TestServer server)
    {
        while (!server.Get<BattleHall>().Of(1)!.IsDeserted)
            await Task.Delay(10);
    }

    /// <summary>
    /// Waits until the outcome of player 1's battle is in the saved state. Call it only when the
    /// fight has been decided, because without an outcome it never returns.
    /// </summary>
    static async Task UntilKept(TestServer server)
    {
        while (server.Get<PlayerStore>().Find(1)!.Peek<BattlesSection>().Outcome == null)
            await Task.Yield();
    }

    static int Sum(JsonElement values) => values.EnumerateArray().Sum(value => value.GetProperty("value").GetInt32());
}
