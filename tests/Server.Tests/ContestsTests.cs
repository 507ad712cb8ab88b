/*
 * Plays the contests as a client would and checks levels, scores, limits and rankings in the
 * replies. A typical test starts a server, raises the player's units, lets Arrange fill the party
 * and then fights with BattleClient. Where a fight would only be a detour, the test edits the
 * stored state through the player store, in which the first player has the id 1. In all-out
 * battles the order matters: a difficulty must be selected before a battle can start, and the
 * challenge lasts until it is won, given up or out of time.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Ranked = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Server.Tests;

/// <summary>Battles in towers, tournaments, all-out battles and the damage challenge.</summary>
public class ContestsTests
{
    const string Tower = "tower_0001";
    /// <summary>
    /// A difficulty's quest code is this code with quest_ in front, as the next constant shows.
    /// </summary>
    const string Difficulty = AllOutContent.AllOutBattle + "_1";
    const string AllOutQuest = "quest_" + AllOutContent.AllOutBattle + "_1";

    [Fact]
    public async Task Towers_are_climbed_floor_by_floor()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 8);
        await Arrange(player, "quest_tower_0001_table_1_1");

        for (var floor = 1; floor <= 11; floor++)
        {
            // Ten floors share a table, and its five ordinary quests come round twice, except that
            // the tenth floor has the sixth quest. Floor 6 gives table_1_1 again, floor 10 gives
            // table_1_6, and floor 11 gives table_2_1.
            var quest = $"quest_tower_0001_table_{(floor - 1) / 10 + 1}_{(floor == 10 ? 6 : (floor - 1) % 5 + 1)}";
            var won = await BattleClient.Play(player, quest);
            Assert.Equal(floor + 1, won["update_player_entity.user_data.towers.0.current_level"].GetInt32());
            // The win has moved the player up, so the quest just won doesn't belong to the current
            // floor any more and is refused.
            Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", BattleClient.Request(quest))).Status);
        }

        // The eleventh floor counts towards the day's limit, and the feather from the tenth resets that.
        await server.Restart();
        player.Address = server.Address;
        var tower = (await player.Login()).Find("user_data.towers", "tower_code", Tower);
        // The level is the floor to climb next, hence 12 after eleven wins.
        Assert.Equal((12, 1), (tower.GetProperty("current_level").GetInt32(), tower.GetProperty("daily_clear_count").GetInt32()));

        // Its rewards wait at the tower. They aren't in the list from which the client counts the missions' badge.
        Assert.True(tower.GetProperty("receivable_mission_count").GetInt32() > 0);
        var category = server.Get<GameWorld>().Get<TowerMaster>(Tower).MissionCategoryCode;
        var ofTower = server.Get<GameWorld>().Of<MissionMaster>(row => row.CategoryCode, category).Select(row => row.Code);
        var listed = (await player.Ok("GET", "missions"))["user_data.missions"].EnumerateArray();
        // The intersection must be empty: no mission of the tower's category may be in the general
        // list.
        Assert.Empty(listed.Select(mission => mission.GetProperty("mission_code").GetString()).Intersect(ofTower));
        // This has to come before the recovery, which uses the feather from these rewards.
        await player.Ok("POST", "missions/complete_all", new { category_code = category });

        var recovered = await player.Ok("POST", "towers/recover", new { tower_code = Tower });
        Assert.Equal(0, recovered["user_data.towers.0.daily_clear_count"].GetInt32());

        var ranking = await player.Ok("GET", $"towers/ranking?tower_code={Tower}");
        // The ranking counts like the tower itself and shows the next floor, not the last one won.
        Assert.Equal(12, ranking["current_player_ranking.level"].GetInt32());
        Assert.True(ranking["current_player_ranking.rank"].GetInt32() > 0);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(239, false)]
    public async Task Only_players_who_have_come_that_far_show_how_they_won_a_floor(int floor, bool isReached)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        const string endless = "tower_0003";
        var ranking = (await player.Ok("GET", $"towers/ranking?tower_code={endless}"))["rankings"].EnumerateArray();
        // A level is the next floor to climb, so somebody has won floor 100 only with a level of
        // 101 or more.
        var climbers = ranking.Where(line => line.GetProperty("level").GetInt32() > floor).Select(Name).ToList();

        var parties = (await player.Ok("GET", $"towers/clear_parties?tower_code={endless}&level={floor}"))["clear_parties"]
            .EnumerateArray();
        // Others have got past floor 100 but not past 239, so the second case must give an empty
        // list and not an error.
        Assert.Equal(isReached, parties.Any());
        // Every party shown must belong to somebody in the ranking who has won the floor.
        Assert.Empty(parties.Select(party => Name(party.GetProperty("player_info"))).Except(climbers));

        static string Name(System.Text.Json.JsonElement line) => line.GetProperty("player_name").GetString()!;
    }

    /// <summary>One rule forbids heroes with three stars, one limits the party's cost, and one requires a certain hero.</summary>
    [Theory]
    [InlineData("towers/clear_parties?tower_code=tower_0002&level=11", "quest_tower_0002_table_2_1")]
    [InlineData("quests/clear_parties?quest_code=quest_grudge_0003_3_3", "quest_grudge_0003_3_3")]
    [InlineData("quests/clear_parties?quest_code=quest_grudge_0004_3_3", "quest_grudge_0004_3_3")]
    public async Task Other_players_parties_follow_the_rules_of_what_they_won(string call, string quest)
    {
        await using var server = await TestServer.Start();
        var (player, world) = (await server.Player(), server.Get<GameWorld>());
        // The rules are read from the quest itself, so the check follows the tables when they
        // change.
        var rules = new PartyRules(world.Get<QuestMaster>(quest).RuleCodes.Select(world.Get<QuestRuleMaster>), int.MaxValue);

        var won = ServerJson.Read<QuestClearPartyDTOs>((await player.Ok("GET", call)).Body).ClearParties;

        // Assert.All accepts an empty list, so without this line the test could pass with no party
        // at all.
        Assert.NotEmpty(won);
        // The members of all squads go into one call, because a rule such as a cost limit concerns
        // the party as a whole.
        Assert.All(won, party => Assert.True(rules.Accept([.. party.ClearParty.Squads.SelectMany(MembersOf)])));

        // Pairs each unit with the index of its squad. Code and attainment count are all that is
        // taken over from the ranking.
        IEnumerable<(PartyRules.Member, int)> MembersOf(RankingSquadDTO squad) =>
            squad.SquadUnits.Select(unit =>
                (PartyRules.Member.Of(world, new() { UnitCode = unit.UnitCode, AttainmentCount = unit.AttainmentCount }), squad.Index)
            );
    }

    [Theory]
    [InlineData("tower_0001", "tower_0002")]
    [InlineData("tower_0002", "tower_0001")]
    public async Task A_towers_ranking_shows_the_players_own_party_for_it(string tower, string other)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(10, 20);
        // Puts the player on the second floor, as if the first had been won, without a fight.
        await server.Change(state => state.Get<TowersSection>().Towers.Add(new(tower) { CurrentLevel = 2 }));
        await player.Get($"parties?quest_code=quest_{tower}_table_1_1");
        // Taken before the other tower is touched, as the measure for the comparison at the end.
        var own = await Shown();

        await player.Get($"parties?quest_code=quest_{other}_table_1_1");
        // Changes the party for the other tower. With the two towers also tested the other way
        // round, a ranking that shows one fixed tower's party or the latest one fails in at least
        // one case.
        await player.Ok("POST", "parties/auto_set_parties", new { quest_code = $"quest_{other}_table_1_1" });

        Assert.Equal(own, await Shown());

        async Task<List<string>> Shown()
        {
            var ranking = await player.Ok("GET", $"towers/ranking?tower_code={tower}");
            // Reads the unit codes of the first ranked party in their order, so a mere change of
            // places would be noticed too.
            var party = ServerJson.Read<RankingDTO>(ranking["current_player_ranking"]).RankingParties[0];
            return [.. party.Squads.SelectMany(static squad => squad.SquadUnits).Select(static unit => unit.UnitCode)];
        }
    }

    /// <summary>The dialog with a ranked party expects the ace in the second place.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(3, 3, 1)]
    [InlineData(0, 3, -1)]
    [InlineData(0, -1, -1)]
    public async Task The_players_own_ace_is_shown_in_whatever_place_it_is(int place, int leader, int shownLeader)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Change(state =>
        {
            state.Get<TowersSection>().Towers.Add(new(Tower) { CurrentLevel = 2 });
            // A squad with a single unit, stored directly so that place and leader can be combined
            // freely, even with a leader's place that is empty.
            var ace = new SquadDTO(PartyBuilder.AceSquad, leader, [new(state.Get<UnitsSection>().Units[0].Id, place)]);
            state.Get<PartiesSection>().Parties["tower"] = new("tower", [ace], []);
        });

        var ranking = await player.Ok("GET", $"towers/ranking?tower_code={Tower}");

        var shown = ServerJson.Read<RankingDTO>(ranking["current_player_ranking"]).RankingParties[0].Squads[0];
        // The unit moves to index 1 wherever it stood, and the leader follows it: 3 and 3 become 1
        // and 1. If the leader's place is empty or there is no leader, the result is -1.
        Assert.Equal((1, shownLeader), (shown.SquadUnits[0].Index, shown.LeaderIndex));
    }

    [Fact]
    public async Task Tournaments_go_on_from_round_to_round()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 8);
        await Arrange(player, "quest_tournament_0001_1");
        Assert.Equal(1, (await Show())["current_level"].GetInt32());

        await BattleClient.Play(player, "quest_tournament_0001_1");
        await BattleClient.Play(player, "quest_tournament_0001_2");

        var state = await Show();
        // Two wins lead to the third round and give two points, one for each.
        Assert.Equal((3, 2), (state["current_level"].GetInt32(), state["contents_points.0.value"].GetInt32()));
        // A round that has been won can't be fought again.
        Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", BattleClient.Request("quest_tournament_0001_1"))).Status);

        // The mission category is left empty, as the tests look at level and points alone.
        Task<TestReply> Show() => player.Ok("GET", $"tournaments?tournament_code={TournamentContent.Tournament}&mission_category_code=");
    }

    [Theory]
    [InlineData(Ranked.TotalScoreAllOutBattle)]
    [InlineData(Ranked.AccumulatedPoints)]
    [InlineData(Ranked.Tournament)]
    public async Task Other_players_totals_grow_day_by_day(Ranked kind)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var today = await Scores(server, player, kind);

        await server.ComeBack(player);

        // Scores looks up the ranking by the server's clock at both calls. Comparing the highest
        // values is enough to show growth and doesn't depend on the same players being listed.
        Assert.True((await Scores(server, player, kind)).Values.Max() > today.Values.Max());
    }

    [Fact]
    public async Task Nobodys_total_score_is_below_their_best()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var totals = await Scores(server, player, Ranked.TotalScoreAllOutBattle);
        // A ranking may not list everybody. Whoever is missing from the totals counts as having
        // the largest possible one and passes.
        Assert.All(await Scores(server, player, Ranked.MaxScoreAllOutBattle), best =>
            Assert.True(totals.GetValueOrDefault(best.Key, long.MaxValue) >= best.Value)
        );
    }

    /// <summary>Units that have fought rest until the challenge is over, and so do the seals.</summary>
    [Fact]
    public async Task Other_players_send_no_unit_twice_into_an_all_out_battle()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var ranking = await player.Ok("GET", $"events/ranking_list?ranking_code={AllOutContent.AllOutBattle}_best");
        var sent = ranking["rankings"].EnumerateArray().Select(line => ServerJson.Read<RankingDTO>(line).RankingParties).ToList();

        // Somebody must have sent three parties; with one party each, the check for repeats
        // between parties would prove little.
        Assert.Contains(sent, parties => parties.Count == 3);
        Assert.All(sent, parties =>
        {
            var units = parties.SelectMany(party => party.Squads).SelectMany(squad => squad.SquadUnits).Select(unit => unit.UnitCode);
            var seals = parties.SelectMany(party => party.PartyDeckSeals).Select(seal => seal.SealCode);
            // Units and seals are put into one list per player, so a code that occurs in two of
            // the player's parties is found.
            Assert.Distinct(units.Concat(seals));
        });
    }

    /// <summary>The scores in the current ranking of this kind, by the players' ids.</summary>
    static async Task<Dictionary<long, long>> Scores(TestServer server, TestPlayer player, Ranked kind)
    {
        // Several rankings can be of one kind, so the one whose time includes the server's present
        // is taken. First throws if there is none.
        var ranking = server
            .Get<GameWorld>()
            .Rows<ContentsRankingMaster>()
            .First(row => row.Kind == (int)kind && server.Clock.Now.IsWithin(row.BeginningAt, row.EndAt));
        // ToDictionary throws if a player is listed twice, so this also checks that each has one
        // place.
        return (await player.Ok("GET", $"events/ranking_list?ranking_code={ranking.Code}"))["rankings"]
            .EnumerateArray()
            .ToDictionary(line => line.GetProperty("player_id").GetInt64(), line => line.GetProperty("value").GetInt64());
    }

    [Fact]
    public async Task All_out_battles_keep_damage_and_spend_parties()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(3, 4);
        // Without a selected difficulty there is no opponent, and the start is refused.
        Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", BattleClient.Request(AllOutQuest))).Status);
        var state = await player.Ok(
            "POST",
            "all_out_battles/select_difficulty",
            new { all_out_battle_quest_code = Difficulty, mock = false }
        );
        var hp = state["max_enemy_hp"].GetInt64();
        // The challenge begins with the opponent's full life and is counted for the day at once,
        // not when it ends.
        Assert.Equal(
            (Difficulty, hp, 1),
            (
                Text(state, "current_all_out_battle_quest_code"),
                state["current_enemy_hp"].GetInt64(),
                state["daily_challenge_count"].GetInt32()
            )
        );

        // The raw text is kept so that the party can be compared in every detail once the
        // challenge is over.
        var firstParty = (await player.Ok("GET", $"parties?quest_code={AllOutQuest}")).Body.GetRawText();

        // A party of four isn't enough. Its damage stays, and it can't fight again.
        var first = await BattleClient.Play(player, AllOutQuest, usesFinales: false);
        Assert.Equal(2, first["battle.result"].GetInt32());
        // From 1 to hp - 1 means that the opponent was hit but not beaten. There is no score yet,
        // since the challenge is still running.
        Assert.InRange(first["all_out_battle.current_enemy_hp"].GetInt64(), 1, hp - 1);
        Assert.Equal(0, first["all_out_battle.score_details.total_score"].GetInt64());
        Assert.Equal(AppStatus.Dialog, (await player.Post("battles/start", BattleClient.Request(AllOutQuest))).Status);

        // Proposed decks have no spent seals.
        var spent = first["all_out_battle.used_parties.0.used_seal_ids"].EnumerateArray().Select(id => id.GetInt64()).ToList();
        var proposed = await player.Ok(
            "POST",
            "deck_presets/auto_select",
            new
            {
                quest_code = AllOutQuest,
                kind = -1,
                current_deck = Array.Empty<int>(),
            }
        );
        // Guards the next check, which would pass without meaning if no seal had been spent.
        Assert.NotEmpty(spent);
        Assert.DoesNotContain(proposed["party_seals"].EnumerateArray(), place => spent.Contains(place.GetProperty("seal_id").GetInt64()));

        // Other, stronger heroes finish the challenge.
        await server.Raise(60, 40);
        await Arrange(player, AllOutQuest);
        // The deck is filled separately from the squads, and the seals of the first battle can't
        // be used again.
        await player.Ok(
            "POST",
            "parties/auto_set_deck",
            new
            {
                quest_code = AllOutQuest,
                kind = -1,
                current_deck = Array.Empty<int>(),
            }
        );
        var start = (await player.Ok("POST", "battles/start", BattleClient.Request(AllOutQuest))).Body;
        Assert.Equal(4, start.GetProperty("battle_party").GetProperty("special_active_ability_unit_indexes").GetArrayLength());
        Assert.True(start.GetProperty("battle_party").GetProperty("special_active_ability_wait_unit_indexes").GetArrayLength() > 0);
        // The battle is taken through its steps by hand because the reply to the start had to be
        // examined first. Play does the same in one call.
        await using var battle = new BattleClient(player, start);
        await battle.Connect();
        await battle.Fight(usesFinales: false);
        var last = (await battle.Finish())["all_out_battle"];
        // No current difficulty means that the win has ended the challenge.
        Assert.Equal("", last.GetProperty("current_all_out_battle_quest_code").GetString());
        var score = last.GetProperty("score_details").GetProperty("total_score").GetInt64();
        Assert.True(score > 0);

        // The next challenge begins with the first party, not with the last one.
        Assert.Equal(firstParty, (await player.Ok("GET", $"parties?quest_code={AllOutQuest}")).Body.GetRawText());

        // Today's best score can be earned again without a fight, up to the day's limit.
        var skipped = await player.Ok("POST", "all_out_battles/skip", new { all_out_battle_quest_code = Difficulty, count = 2 });
        // One fight and two skips earn the same score three times.
        Assert.Equal(3 * score, skipped["total_score"].GetInt64());
        // The fight and the two skips have used up the day's limit of three, so even one more is
        // refused.
        Assert.Equal(
            AppStatus.Dialog,
            (await player.Post("all_out_battles/skip", new { all_out_battle_quest_code = Difficulty, count = 1 })).Status
        );
        await server.Restart();
        player.Address = server.Address;
        var kept = await player.Ok("GET", $"all_out_battles?all_out_battle_code={AllOutContent.AllOutBattle}");
        // Skipping raises the total but not the best score, and both must survive the restart.
        Assert.Equal((score, 3 * score), (kept["score"].GetInt64(), kept["total_score"].GetInt64()));
    }

    [Fact]
    public async Task A_cancelled_battle_spends_no_unit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(1, 4);
        await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = false });
        await using var battle = new BattleClient(
            player,
            (await player.Ok("POST", "battles/start", BattleClient.Request(AllOutQuest))).Body
        );
        await battle.Connect();

        await battle.Send("surrender");
        // Waits until the server has ended the battle, so that Finish asks for a result that
        // exists.
        await battle.Await("battle_result");

        Assert.Empty((await battle.Finish())["all_out_battle.used_parties"].EnumerateArray());
        // The same party can start again, which it couldn't if its units were spent.
        await player.Ok("POST", "battles/start", BattleClient.Request(AllOutQuest));

        // A later change to the party is kept, even if the player then gives up.
        await player.Ok("POST", "parties/set_deck", new { quest_code = AllOutQuest, party_seals = Array.Empty<int>() });
        await player.Ok("POST", "all_out_battles/surrender");
        var party = await player.Ok("GET", $"parties?quest_code={AllOutQuest}");
        Assert.All(party["party_seals"].EnumerateArray(), static place => Assert.Equal(0, place.GetProperty("seal_id").GetInt64()));
    }

    [Fact]
    public async Task Practising_and_giving_up_score_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(1, 4);
        var difficulty = new { all_out_battle_quest_code = Difficulty, mock = true };
        // There is nothing to give up before a challenge has been selected.
        Assert.Equal(AppStatus.Dialog, (await player.Post("all_out_battles/surrender")).Status);
        await player.Ok("POST", "all_out_battles/select_difficulty", difficulty);
        // A second choice is refused while a challenge is running, even if it is the same one.
        Assert.Equal(AppStatus.Dialog, (await player.Post("all_out_battles/select_difficulty", difficulty)).Status);

        var given = await player.Ok("POST", "all_out_battles/surrender");

        // A practice run that is given up leaves no score, doesn't count for the day and leaves no
        // current difficulty.
        Assert.Equal(
            (0, 0, ""),
            (given["score"].GetInt32(), given["daily_challenge_count"].GetInt32(), Text(given, "current_all_out_battle_quest_code"))
        );
    }

    [Fact]
    public async Task A_won_practice_battle_doesnt_clear_the_quest()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 40);
        await Arrange(player, AllOutQuest);
        await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = true });

        var won = await BattleClient.Play(player, AllOutQuest);

        // The reply still shows what the win would have been worth, which proves that the battle
        // was really won.
        Assert.True(won["all_out_battle.score_details.clear_score"].GetInt64() > 0);
        // Change is used here to look at the state and alters nothing. The quest has a record, but
        // without a clear.
        await server
            .Get<State.PlayerStore>()
            .Change(1, state => Assert.Equal(0, state.Get<State.QuestsSection>().Records[AllOutQuest, ""]!.TotalClearCount));
    }

    [Fact]
    public async Task A_win_that_is_held_back_counts_for_no_later_challenge()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 40);
        await Arrange(player, AllOutQuest);
        await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = true });
        var start = await player.Ok("POST", "battles/start", BattleClient.Request(AllOutQuest));
        await using var battle = new BattleClient(player, start.Body);
        await battle.Connect();
        // The battle is won, but Finish is put off until another challenge has been selected.
        await battle.Fight();

        await player.Ok("POST", "all_out_battles/surrender");
        var harder = new { all_out_battle_quest_code = AllOutContent.AllOutBattle + "_4", mock = false };
        // The new challenge's full life is remembered, as the late result must take nothing from
        // it.
        var hp = (await player.Ok("POST", "all_out_battles/select_difficulty", harder))["max_enemy_hp"].GetInt64();
        var end = await battle.Finish();

        // The battle itself still reports its win.
        Assert.Equal(1, end["battle.result"].GetInt32());
        // The late win takes no life from the new opponent and adds nothing to the total.
        Assert.Equal((hp, 0), (end["all_out_battle.current_enemy_hp"].GetInt64(), end["all_out_battle.total_score"].GetInt64()));
        var quests = server.Get<State.PlayerStore>().Find(1)!.Peek<State.QuestsSection>();
        Assert.Equal(0, quests.Records[AllOutQuest, ""]!.TotalClearCount);
    }

    [Fact]
    public async Task Giving_up_doesnt_change_a_challenge_whose_days_are_over()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(1, 4);
        await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = false });
        // A week later the first challenge is out of time and the regular battle is open, so the
        // player has an old challenge besides the new one.
        server.Clock.Now += TimeSpan.FromDays(7);
        await player.Login();
        var regular = new { all_out_battle_quest_code = AllOutContent.RegularBattle + "_1", mock = false };
        await player.Ok("POST", "all_out_battles/select_difficulty", regular);

        var given = await player.Ok("POST", "all_out_battles/surrender");

        // Giving up must end the regular challenge, and the reply must describe that one and not
        // the older.
        Assert.Equal(
            (AllOutContent.RegularBattle, ""),
            (Text(given, "all_out_battle_code"), Text(given, "current_all_out_battle_quest_code"))
        );
    }

    /// <summary>One player gives up on the last evening, the other one leaves the challenge as it is.</summary>
    [Theory]
    [InlineData(7)]
    [InlineData(60)]
    public async Task A_half_fought_challenge_counts_when_its_days_end(int days)
    {
        await using var server = await TestServer.Start();
        TestPlayer[] players = [await server.Player(), await server.Player()];
        var before = await Waiting(players[0]);
        foreach (var (index, player) in players.Index())
        {
            // The players are numbered from 1 in the order of their creation, hence index + 1.
            // Opening the quest takes the place of playing up to it.
            await server.Get<State.PlayerStore>().Change(index + 1, state => state.Open(server.Get<GameWorld>(), AllOutQuest));
            await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = false });
            // Leaves a third of the opponent's life, as if a battle had taken the rest: 900
            // becomes 300. Single also makes sure that there is just one period so far.
            await server
                .Get<State.PlayerStore>()
                .Change(index + 1, static state =>
                    state.Get<State.AllOutBattlesSection>().Periods[AllOutContent.AllOutBattle].Values.Single().Challenge!.EnemyHp /= 3
                );
        }
        // The first player ends the challenge in time. The second does nothing and must get the
        // same when the days are over.
        await players[0].Ok("POST", "all_out_battles/surrender");

        server.Clock.Now += TimeSpan.FromDays(days);
        int[] waiting = [await Waiting(players[0]), await Waiting(players[1])];

        // More presents than at the start show that rewards have arrived at all; otherwise two
        // equal counts would prove nothing.
        Assert.True(waiting[0] > before);
        Assert.Equal(waiting[0], waiting[1]);
        var scores = server.Get<State.PlayerStore>().All.Select(player => player.Peek<State.AllOutBattlesSection>().Periods.Values);
        // Takes each player's best score over all battles and periods. After Distinct a single
        // positive value may remain, so both players have scored, and equally.
        Assert.Single(
            scores.Select(battles => battles.SelectMany(periods => periods.Values).Max(period => period.BestScore)).Distinct(),
            score => score > 0
        );

        static async Task<int> Waiting(TestPlayer player)
        {
            // The login comes first so that presents it brings are part of the count.
            await player.Login();
            return (await player.Ok("GET", "presents"))["user_data.present_boxes.total_count"].GetInt32();
        }
    }

    [Fact]
    public async Task A_challenge_goes_on_after_a_look_at_a_later_date_and_counts_once()
    {
        await using var server = await TestServer.Start();
        TestPlayer[] players = [await server.Player(), await server.Player()];
        foreach (var (index, player) in players.Index())
        {
            await server.Get<State.PlayerStore>().Change(index + 1, state => state.Open(server.Get<GameWorld>(), AllOutQuest));
            await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = Difficulty, mock = false });
        }
        await Wound(3);
        // The first player looks sixty days ahead and then returns to the present. This must
        // neither end the challenge nor count it early.
        foreach (var days in (int[])[60, -60])
            await server.ComeBack(players[0], days);
        await players[1].Login();
        // A third and then half of that leave a sixth of the life: 600 becomes 200 and then 100.
        // Single in Wound would fail if the journey had added another period.
        await Wound(2);

        var ends = await Task.WhenAll(players.Select(static player => player.Ok("POST", "all_out_battles/surrender")));

        // One distinct positive total for both players means that the traveller lost nothing and
        // gained nothing over the one who stayed.
        Assert.Single(ends.Select(static end => end["total_score"].GetInt64()).Distinct(), static score => score > 0);

        async Task Wound(int parts)
        {
            for (var id = 1; id <= players.Length; id++)
                await server
                    .Get<State.PlayerStore>()
                    .Change(id, state =>
                        state.Get<State.AllOutBattlesSection>().Periods[AllOutContent.AllOutBattle].Values.Single().Challenge!.EnemyHp /=
                            parts
                    );
        }
    }

    [Fact]
    public async Task Unlimited_challenges_can_always_be_repeated_but_not_skipped()
    {
        await using var server = await TestServer.Start();
        // The regular battle is open a week after the start, so the clock moves before the player
        // is created.
        server.Clock.Now += TimeSpan.FromDays(7);
        var player = await server.Player();
        await server.Raise(1, 4);
        const string difficulty = AllOutContent.RegularBattle + "_1";
        await Arrange(player, "quest_" + difficulty);

        // Four rounds are one more than the three that the limited battle allows in a day.
        for (var challenge = 0; challenge < 4; challenge++)
        {
            await player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = difficulty, mock = false });
            await BattleClient.Play(player, "quest_" + difficulty, usesFinales: false);
            // Post accepts a refusal, which is needed here: if the battle was won, the challenge
            // is already over and can't be given up.
            await player.Post("all_out_battles/surrender");
        }

        var skip = await player.Post("all_out_battles/skip", new { all_out_battle_quest_code = difficulty, count = 1 });
        // Skipping is refused although the same difficulty has just been fought.
        Assert.Equal(AppStatus.Dialog, skip.Status);
    }

    [Fact]
    public async Task The_best_damage_gives_a_rank_and_rewards()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(60, 12);
        await Arrange(player, DamageChallengeContent.DamageQuest);

        var finish = await BattleClient.Play(player, DamageChallengeContent.DamageQuest, usesFinales: false);

        var damage = finish["current_battle_score"].GetInt64();
        // The score of this battle is simply the damage from its report, whatever became of the
        // opponent.
        Assert.Equal((1, damage), (finish["battle.result"].GetInt32(), finish["battle_report.total_damage"].GetInt64()));
        var top = await player.Ok("GET", $"events/ranking_top?quest_code={DamageChallengeContent.DamageQuest}");
        Assert.Equal(damage, top["current_player_ranking.value"].GetInt64());
        Assert.Equal(damage, top["update_player_entity.user_data.contents_points.0.value"].GetInt64());
        var rank = top["current_player_ranking.rank"].GetInt32();
        var around = await player.Ok("GET", $"events/border_ranking_list?ranking_code=damage_0001_ranking&base_rank={rank}&range=2");
        // Two places on either side are expected, cut off at the top. Rank 1 gives 1 to 3, rank 2
        // gives 1 to 4, and rank 5 gives 3 to 7.
        Assert.Equal(
            [.. Enumerable.Range(Math.Max(1, rank - 2), Math.Min(rank, 3) + 2)],
            around["rankings"].EnumerateArray().Select(line => line.GetProperty("rank").GetInt32())
        );

        // A weaker battle neither adds to the damage nor replaces it.
        await server.Raise(1, 12);
        await BattleClient.Play(player, DamageChallengeContent.DamageQuest, usesFinales: false);
        top = await player.Ok("GET", $"events/ranking_top?quest_code={DamageChallengeContent.DamageQuest}");
        // Had the weaker damage been added, the value would be higher; had it replaced the best,
        // it would be lower.
        Assert.Equal(damage, top["current_player_ranking.value"].GetInt64());

        var points = new { contents_point_code = "damage_0001_points" };
        var rewards = await player.Ok("POST", "events/receive_point_reward", points);
        // One request hands out every reward that the points have reached, so at least two come
        // together.
        Assert.True(rewards["user_data.contents_point_rewards"].GetArrayLength() >= 2);
        Assert.NotEmpty(rewards["reward.icon_result"].EnumerateArray());
        Assert.True(rewards["reward.gem.free"].GetInt32() > 0);
        // Nothing is left to receive, and asking again must not pay twice.
        Assert.Equal(AppStatus.Dialog, (await player.Post("events/receive_point_reward", points)).Status);
    }

    [Fact]
    public async Task The_guard_of_an_opponent_with_a_thousand_times_the_life_breaks()
    {
        await using var server = await TestServer.Start();
        var quest = server.Get<GameWorld>().Get<QuestMaster>("quest_damage_0003");
        var plan = server.Plan(quest.Code, 60, "3 1 4 2 / 7 17 8 27 / 33 11 22 14");
        // Enter changes the plan to suit the contest before the fight begins. The first argument
        // is null, so this works as long as Enter for this quest type doesn't use it.
        server.Get<IEnumerable<IContest>>().Single(contest => contest.Type == quest.QuestType).Enter(null!, quest, plan);

        var told = plan.Spar(1).Told();

        // Searches everything told during the sparring, as the moment when the guard breaks
        // doesn't matter.
        Assert.True(told.Exists(one => one.Type == "buff_notify" && one.Info.GetProperty("effect_status").GetInt32() == 2));
    }

    static string Text(TestReply reply, string path) => reply[path].GetString()!;

    /// <summary>
    /// Has the server choose the party for this quest from the units the player owns. Call it after
    /// Raise, or the choice is made without the raised units.
    /// </summary>
    static Task<TestReply> Arrange(TestPlayer player, string quest) =>
        player.Ok(
            "POST",
            "parties/auto_set_parties",
            new
            {
                quest_code = quest,
                attribute_kind = 0,
                special = false,
                extra_squad = false,
            }
        );
}
