/*
 * Checks the models behind towers, contents points, all-out battles, tournaments and rankings,
 * without their screens. Tests put JSON into Server.Answers under the path of a request, run the
 * model's method with Call, and compare the model's state and, in places, the text that was sent.
 * Several methods write to more than one model: points go to ContentsPointModel, gems to
 * PlayerDataModel and mission counts to NotificationModel. A path without an answer is refused,
 * which the last two tests use to see what a model keeps after a failure.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>Towers, tournaments, all-out battles, their points and their rankings.</summary>
public sealed class ContestTests : ProgressTest
{
    [Fact]
    public void Every_tower_is_listed_with_the_players_next_reward()
    {
        // T2 ends at the very second that AnswerBook sends as app-time and still counts as open,
        // while T1 begins a day later. The third content names a tower that doesn't exist and must
        // not add one.
        Tables(
            """
            {
              "tower_masters": [
                { "code": "T2", "sort_order": 2, "free_clear_level": 15 },
                { "code": "T1", "sort_order": 1 }
              ],
              "tower_reward_pick_up_masters": [
                { "tower_code": "T2", "level": 10, "item_code": "ten" },
                { "tower_code": "T2", "level": 20, "item_code": "twenty" }
              ],
              "regular_contents_masters": [
                { "code": "1", "kind": 11, "kind_code": "T2", "end_at": "2031-05-14 12:00:00" },
                { "code": "2", "kind": 11, "kind_code": "T1", "beginning_at": "2031-05-15 12:00:00" },
                { "code": "3", "kind": 11, "kind_code": "unknown" }
              ]
            }
            """
        );
        var towers = Get<TowerModel>();
        // Only T2 is reported at login. T1 comes from the tables and starts at level 1.
        towers.SetAtLogin([new("T2") { CurrentLevel = 5 }]);
        towers.SetMasters();
        Assert.Equal(
            [("T2", 5, null), ("T1", 1, null)],
            towers.Towers.Select(t => (t.TowerCode, t.CurrentLevel, t.RewardPickUpMaster?.ItemCode))
        );

        // The reward is the one with the highest level that has been reached: none at level 5,
        // "ten" at 15 and "twenty" at 20. Level 15 also equals free_clear_level, which is enough
        // for IsFreeClearLevel; T1 has no such level and gives false.
        towers.UpdateTowers([new("T2") { CurrentLevel = 15 }]);
        Assert.Equal("ten", towers.Towers[0].RewardPickUpMaster!.ItemCode);
        Assert.True(towers.Towers[0].IsFreeClearLevel());
        Assert.False(towers.Towers[1].IsFreeClearLevel());
        towers.UpdateTowers([new("T2") { CurrentLevel = 20 }]);
        Assert.Equal("twenty", towers.Towers[0].RewardPickUpMaster!.ItemCode);
        // Towers lists closed towers as well; only GetOpenTowers looks at the dates.
        Assert.Equal(["T2"], towers.GetOpenTowers().Select(tower => tower.TowerCode));
    }

    [Fact]
    public void Points_are_merged_or_replaced()
    {
        var points = Get<ContentsPointModel>();
        var changes = Count(points.ServerChangedObservable);
        Assert.Null(points.GetContentsPointByContentsPointCode("P1"));

        // P1 comes twice and the later value wins, which leaves 2 and 3. The null in the next call
        // changes nothing, and both calls together raise one event.
        points.SetContentsPoints([Point("P1", 1), Point("P1", 2), Point("P2", 3)], false);
        Assert.Equal([2, 3], points.ContentsPoints.Select(point => point.Value));
        points.SetContentsPoints(null, false);
        Assert.Equal(1, changes());

        // With true the new list replaces the old one, so P1 and P2 are gone.
        points.SetContentsPoints([Point("P3", 4)], true);
        Assert.Equal("P3", Assert.Single(points.ContentsPoints).ContentsPointCode);
        Assert.Equal(1, changes());

        Server.Answers["events/receive_point_reward"] = """
            { "user_data": { "contents_point_rewards": [{ "contents_point_item_code": "I1" }], "gem": { "free": 20, "paid": 0 } } }
            """;
        // One answer feeds two models: the reward stays in ContentsPointModel, and the gems go to
        // PlayerDataModel.
        Call(points.ReceiveContentsPointReward("P3"));
        Assert.Equal("I1", Assert.Single(points.ContentsPointRewards).ContentsPointItemCode);
        Assert.Equal((20, 2), (Get<PlayerDataModel>().Gem.Free, changes()));
    }

    static ContentsPointDTO Point(string code, long value) => new() { ContentsPointCode = code, Value = value };

    [Fact]
    public void An_all_out_battle_includes_its_points()
    {
        var battles = Get<AllOutBattleModel>();
        var skips = Count(battles.OnEndSkipObservable);
        // Without a loaded battle the score is 0 and nothing is thrown.
        battles.UpdateCurrentScore();
        Assert.Equal(0, battles.CurrentTotalScore);
        // Score and points differ in each answer, so the checks can tell which answer a value came
        // from.
        Server.Answers["all_out_battles"] = Battle(10, 1);
        Server.Answers["all_out_battles/select_difficulty"] = Battle(20, 2);
        Server.Answers["all_out_battles/skip"] = Battle(30, 3);

        Call(battles.GetAllOutBattle("A", true));
        Call(battles.SelectDifficulty("Q", true));
        Assert.Equal("""{"all_out_battle_quest_code":"Q","mock":true}""", Server.Requests[^1].Text);
        // The score is already that of the second answer, but the points are still the 1 from
        // GetAllOutBattle: SelectDifficulty doesn't take over the 2 in its answer. The skip below
        // does take over its 3.
        Assert.Equal((20, 1), (battles.GetCurrentAllOutBattle!.Score, Points()));

        Call(battles.MaxScoreSkip("Q", 2));
        battles.UpdateCurrentScore();
        Assert.Equal((30, 3, 1), (battles.CurrentTotalScore, Points(), skips()));
        // The used party carries the battle id 4, so the id 5 finds nothing.
        Assert.Single(battles.GetAllOutBattlePartyDTO(4));
        Assert.Empty(battles.GetAllOutBattlePartyDTO(5));

        // The login fetches the regular battle last, and keeps the points of events.
        Get<ContentsPointModel>().SetContentsPoints([Point("of an event", 5)], false);
        // The points of the battle are merged here. Replacing them would lose those of the event,
        // which were set before.
        Call(battles.TryGetAllOutBattle("A"));
        Assert.Equal(["P", "of an event"], Get<ContentsPointModel>().ContentsPoints.Select(point => point.ContentsPointCode));

        long Points() => Get<ContentsPointModel>().GetContentsPointByContentsPointCode("P")!.Value;
        static string Battle(int score, int points) =>
            $$"""{ "score": {{score}}, "contents_points": [{ "contents_point_code": "P", "value": {{points}} }], "used_parties": [{ "all_out_battle_id": 4 }] }""";
    }

    [Fact]
    public void A_tournament_that_cannot_be_loaded_is_null()
    {
        var tournaments = Get<TournamentModel>();
        Server.Answers["tournaments"] = """{ "tournament_code": "T", "mission_reward_receivable_count": 3 }""";
        Call(tournaments.GetTournamentByCode("T", false));
        Assert.Equal("?tournament_code=T", Server.Requests[0].Text);
        Assert.Equal(("T", 3), (tournaments.GetCurrentTournament!.TournamentCode, Get<NotificationModel>().AchievementCount));

        // The server now refuses the request. The method doesn't throw but clears the tournament,
        // while the count of 3 on the badge stays.
        Server.Answers.Clear();
        Call(tournaments.GetTournamentByCode("T", false));
        Assert.Null(tournaments.GetCurrentTournament);
        Assert.Equal(3, Get<NotificationModel>().AchievementCount);
    }

    [Fact]
    public void The_current_ranking_is_the_last_one_loaded()
    {
        const string ranking = """{ "rankings": [{ "rank": 1 }], "current_player_ranking": { "rank": 77 }, "bottom_rank": 900 }""";
        var rankings = Get<ContentsRankingModel>();
        Server.Answers["events/border_ranking_list"] = ranking;
        Server.Answers["mini_game_threes/ranking_result"] = """{ "total": { "rank": 5 }, "daily": [{ "date": "20310514" }] }""";

        Call(rankings.GetRankingBorderDTOs("R", 100, 20));
        Call(rankings.GetMiniGameRankingCalendarDTOs());

        Assert.Equal("?ranking_code=R&base_rank=100&range=20", Server.Requests[0].Text);
        // The player count is taken from bottom_rank, not from the number of rows. The rank of the
        // mini game goes to OverallRank and leaves MyRankingDTO at 77.
        Assert.Equal((77, 1, 900), (rankings.MyRankingDTO!.Rank, rankings.RankingDTOs.Count, rankings.RankingPlayerCount));
        Assert.Equal((5, new DateTime(2031, 5, 14)), (rankings.OverallRank!.Rank, rankings.DailyRank[0].DateTime));

        // No answer is set for this path, so the call throws. ReferenceCode has changed to "T" by
        // then, but the ranking is still the one loaded before.
        Assert.Throws<ConnectionErrorException>(() => Call(rankings.GetTowerProcessRankingDTOs("T")));
        Assert.Equal(("T", 77), (rankings.ReferenceCode, rankings.MyRankingDTO.Rank));
    }
}
