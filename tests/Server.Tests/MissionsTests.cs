/*
 * Checks that missions advance through ordinary calls, pay once, open further categories and agree
 * with the badges shown elsewhere. The tests act through the network where they can and change the
 * stored state directly to skip long preparations. Missions are found by a code made from page,
 * kind and target amount. `Progress` asks the server for the list each time, so it sees what the
 * calls before it have done.
 */
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class MissionsTests
{
    [Fact]
    public async Task Other_calls_advance_missions_which_pay_once_and_return_the_next_day()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.UnitCoin, 5000));
        await server.Get<State.PlayerStore>().Change(1, state => state.Get<State.PlayerSection>().Level = 5);
        await player.Ok("POST", "units/reinforce", Growth.Of(1, level: 4));

        // Raising a unit to level 4 counts as 3: the mission adds up levels gained, not calls or
        // the level reached.
        var missions = await player.Ok("GET", "missions");
        Assert.Equal(
            3,
            missions
                .Find("user_data.missions", "mission_code", MissionContent.CodeOf(MissionPages.Beginner, MissionEnum.KIND.UnitLevelUp, 10))
                .GetProperty("kind_amount")
                .GetInt32()
        );
        await server.Survives(player, "missions");

        var code = new { mission_code = MissionContent.CodeOf(MissionPages.Daily, MissionEnum.KIND.UnitLevelUp, 1) };
        var taken = await player.Ok("POST", "missions/complete", code);
        Assert.True(taken.Find("user_data.missions", "mission_code", code.mission_code).GetProperty("completed").GetBoolean());
        Assert.Equal(2, taken.Find("reward.items", "item_code", Codes.SkillNote).GetProperty("quantity").GetInt32());
        await server.Refuses(player, "missions/complete", code);

        // The daily mission starts over with the new day, but it can't be completed until
        // something is raised again; the single level from 4 to 5 is enough for its target of 1.
        await server.ComeBack(player);
        await server.Refuses(player, "missions/complete", code);
        await player.Ok("POST", "units/reinforce", Growth.Of(1, level: 5));
        await player.Ok("POST", "missions/complete", code);
    }

    [Fact]
    public async Task Without_a_unit_left_to_raise_daily_raising_is_complete()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var code = new { mission_code = MissionContent.CodeOf(MissionPages.Daily, MissionEnum.KIND.UnitLevelUp, 1) };
        // With units still to raise, the mission is refused. Once the stored state has them all at
        // the highest level, the next day's mission can be taken without raising anything.
        await server.Refuses(player, "missions/complete", code);
        await server.Get<State.PlayerStore>().Change(1, state => state.RaiseUnits(server.Get<GameWorld>(), HeroContent.MaxLevel));

        await server.ComeBack(player);
        await player.Ok("POST", "missions/complete", code);
    }

    [Fact]
    public async Task A_category_opens_when_the_one_before_it_is_finished()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The coins and pieces pay for the limit break and the levels that finish the first
        // category.
        await server.Give(1, (Codes.SealCoin, 100_000), (Codes.PieceOf(Codes.Seal(1)), 5));
        await player.Ok("POST", "seals/limit_break", new { seal_code = Codes.Seal(1), add_count = 1 });
        await player.Ok("POST", "seals/level_up", new { seal_code = Codes.Seal(1), add_level = 3 });
        Assert.DoesNotContain(MissionPages.SecondSeals, (await player.Ok("GET", "missions")).Text);

        // The answer includes what this has opened.
        var all = await player.Ok("POST", "missions/complete_all", new { category_code = MissionPages.FirstSeals });

        Assert.Equal(2, all["reward.icon_result"].GetArrayLength());
        Assert.Contains(MissionPages.SecondSeals, all.Text);
        // Nothing is left to take in this category, and that is a refusal rather than an empty
        // success.
        await server.Refuses(player, "missions/complete_all", new { category_code = MissionPages.FirstSeals });
    }

    [Fact]
    public async Task A_mission_that_opens_during_the_day_counts_todays_login()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.ComeBack(player);
        // Marks the whole panel before the festival as cleared and completed, which opens the
        // festival panel in the middle of the player's second day.
        await server.Change(state =>
        {
            foreach (var row in server.Get<GameWorld>().Of<MissionMaster>(row => row.CategoryCode, MissionPages.SecondPanel))
                state.Get<State.MissionsSection>().Progress[row.Code, ""] = new(row.Code) { Cleared = true, Completed = true };
        });

        // The result is 1, neither 0 nor 2: today's login counts although it came before the panel
        // opened, but the first day's doesn't. The second reading shows that asking for the list
        // adds nothing.
        Assert.Equal(1, await Days());
        Assert.Equal(1, await Days());
        await server.ComeBack(player);
        Assert.Equal(2, await Days());

        Task<int> Days() => Progress(player, MissionContent.CodeOf(MissionPages.FestivalPanel, MissionEnum.KIND.LoginDay, 3));
    }

    [Fact]
    public async Task A_fairs_quest_counts_once_among_the_quests_won_even_when_the_fair_returns()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Win(Fairs.QuestOf(Fairs.NightMarket, 1, 1), Fairs.QuestOf(Fairs.NightMarket, 1, 2));
        Assert.Equal(2, await Kinds());

        // After 28 days the chapter quest raises the count from 2 to 3, which shows that it still
        // moves. Winning the fair's quest again must then leave it at 3, so a quest is remembered
        // beyond one run of its fair.
        await server.ComeBack(player, 28);
        await server.Win(Chapters.QuestCode(1, 1));
        Assert.Equal(3, await Kinds());
        await server.Win(Fairs.QuestOf(Fairs.NightMarket, 1, 1));
        Assert.Equal(3, await Kinds());

        Task<int> Kinds() => Progress(player, MissionContent.CodeOf(MissionPages.FirstPanel, MissionEnum.KIND.QuestKind, 5));
    }

    static async Task<int> Progress(TestPlayer player, string code) =>
        (await player.Ok("GET", "missions")).Find("user_data.missions", "mission_code", code).GetProperty("kind_amount").GetInt32();

    [Fact]
    public async Task Badges_count_waiting_rewards()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var home = await player.Ok("GET", "players/enter_home");
        // One for arriving and one for logging in, each on a page of its own. The battle pass has its own badge.
        Assert.Equal(2, home["mission_reward_receivable_count"].GetInt32());
        await player.Ok("POST", "collection_book");

        var card = await player.Ok("POST", "players/profiles/update_comment", new { comment = "はじめまして" });
        // The answer to the call that clears a mission already names it, and the badge goes from 2
        // to 3 because the reward is waiting, not taken.
        Assert.True(card["updated_missions.0.cleared"].GetBoolean());
        home = await player.Ok("GET", "players/enter_home");
        Assert.Equal(3, home["mission_reward_receivable_count"].GetInt32());
        Assert.Equal(1, home["collection_reward_receivable_count"].GetInt32());
    }

    [Fact]
    public async Task Each_answer_reports_the_missions_that_it_completes_and_all_count_alike()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Give(1, (Codes.SealCoin, 100_000), (Codes.PieceOf(Codes.Seal(1)), 5));

        await player.Ok("POST", "seals/limit_break", new { seal_code = Codes.Seal(1), add_count = 1 });
        var grown = await player.Ok("POST", "seals/level_up", new { seal_code = Codes.Seal(1), add_level = 3 });
        // The header tells of missions at the moment they become ready. Entering home afterwards
        // completes nothing new, so it must not carry the header again.
        Assert.Contains(MissionPages.FirstSeals, grown.Headers["app-ready-missions"]);

        var home = await player.Ok("GET", "players/enter_home?mission_category_code=" + MissionPages.FirstSeals);
        Assert.DoesNotContain("app-ready-missions", home.Headers.Keys);
        var box = await player.Ok("GET", "presents");
        // Home and the present box show the same badge, and a difference would make the number
        // jump between screens.
        Assert.Equal(
            home["mission_reward_receivable_count"].GetInt32(),
            box["user_data.present_boxes.mission_reward_receivable_count"].GetInt32()
        );
        var first = box["user_data.present_boxes.presents.0.id"].GetInt64();
        // Taking one present must lower the number in the header by exactly one from what home
        // showed before.
        Assert.Equal(
            $"{home["present_box_receivable_count"].GetInt32() - 1}",
            (await player.Ok("POST", "presents/receive", new { present_id = first })).Headers["app-presents"]
        );
    }
}
