/*
 * Answers requests for ranking lists and runs the damage challenge whose results feed one of them.
 * The list routes look up a ranking row by its code, and BoardOf turns that row's kind into a
 * board, built here for points and damage and by other classes for the rest; Rankings.Answer then
 * makes the reply. In the challenge, Enter prepares the monsters before a battle, and Leave
 * records the damage of a won one as AccumulatedDamage points under the quest's code, where
 * BoardOf later reads the player's own result.
 */
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;
using Point = Tarvo.Data.Master.ContentsPointMaster.KIND;

namespace Tarvo.Server.Api;

/// <summary>Rankings of all sorts, and the damage challenge, whose only prize is a place in one.</summary>
sealed class RankingsApi : IApi, IContest
{
    /// <summary>The best results of the others.</summary>
    const long BestPoints = 12_000;
    const long BestDamage = 900_000;

    /// <summary>Makes an opponent that no party can defeat in one battle.</summary>
    const int Toughness = 1000;

    /// <summary>The most lines on either side of a rank.</summary>
    const int WidestRange = 200;

    public QuestEnum.TYPE Type => QuestEnum.TYPE.DamageRanking;

    public void Map(ApiRoutes routes)
    {
        routes.WeekOver(Prizes.GivePrizes);
        routes.Get("events/ranking_list", call => Rankings.Answer(call, BoardOf(call, Ranking(call))));
        routes.Get("events/border_ranking_list", call =>
        {
            // Base rank 50 with range 10 asks for ranks 40 to 60. Near the top the lower end is
            // held at 1, so rank 3 with range 10 asks for 1 to 13.
            var (rank, range) = (call.Count("base_rank"), call.Count("range", WidestRange));
            return Rankings.Answer(call, BoardOf(call, Ranking(call)), Math.Max(1, rank - range), rank + range);
        });
        routes.Get("events/ranking_top", ShowDamage);
        routes.Get("players/power_ranking_top", call => Rankings.Answer(call, UnitPower.Board(call)));
        routes.Get("collection_book/ranking_top", call => Rankings.Answer(call, Albums.Board(call)));
    }

    public void Enter(Call call, QuestMaster quest, BattlePlan plan)
    {
        plan.CountsDamage = true;
        // MaxHp is multiplied in place and Hp takes the result, so a monster with 500 starts at
        // 500,000 of 500,000. A second run on the same plan would multiply again.
        foreach (var monster in plan.Monsters)
            (monster.Toughness, monster.Hp) = (Toughness, monster.MaxHp *= Toughness);
    }

    /// <summary>Only the best battle counts.</summary>
    public void Leave(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        if (outcome.IsWon)
            call.RaisePoints(Point.AccumulatedDamage, quest.Code, outcome.Damage);
    }

    static object ShowDamage(Call call)
    {
        // The client names a quest here instead of a ranking, so the kind is fixed and the day
        // stays empty; the damage board doesn't use a day.
        var quest = call.World.Get<QuestMaster>(call.Text("quest_code"));
        var (points, rewards) = call.PointsAbout(quest.Code);
        return Rankings.Answer(
            call,
            BoardOf(call, Kind.AccumulatedDamage, quest.Code, ""),
            userData: new { contents_points = points, contents_point_rewards = rewards }
        );
    }

    public static Rankings.Board BoardOf(Call call, ContentsRankingMaster ranking) =>
        BoardOf(call, (Kind)ranking.Kind, ranking.KindCode, call.Text("date_code"));

    /// <summary>
    /// The day reaches just the last arm. That arm also takes kinds not named above it, so a new
    /// kind without its own arm ends up at the mini games' board.
    /// </summary>
    static Rankings.Board BoardOf(Call call, Kind kind, string subject, string day) =>
        kind switch
        {
            Kind.AccumulatedPoints => new(
                Rankings.RoundOf(call, subject),
                Rankings.SoFar(call, subject, BestPoints),
                call.PointsOf(Point.AccumulatedPoints, subject)
            ),
            Kind.AccumulatedDamage => new(Rankings.RoundOf(call, subject), BestDamage, call.PointsOf(Point.AccumulatedDamage, subject))
            {
                QuestCode = subject,
                PartyType = QuestEnum.TYPE.DamageRanking,
            },
            Kind.CollectionBook => Albums.Board(call),
            Kind.TowerProcess => TowersApi.Board(call, call.World.Get<TowerMaster>(subject)),
            Kind.TotalPower => UnitPower.Board(call),
            Kind.MaxScoreAllOutBattle => AllOutBattlesApi.Board(call, subject, isTotal: false),
            Kind.TotalScoreAllOutBattle => AllOutBattlesApi.Board(call, subject, isTotal: true),
            Kind.Tournament => TournamentsApi.Board(call, subject),
            _ => MiniGameApi.Board(call, subject, kind == Kind.MiniGameThreeDaily, day),
        };

    static ContentsRankingMaster Ranking(Call call) => call.World.Get<ContentsRankingMaster>(call.Text("ranking_code"));
}
