/*
 * Runs tournaments as an endless climb through a repeating list of quests. The level isn't stored:
 * it is one more than the wins counted for the tournament and its beginning. Enter admits only the
 * quest of that level and strengthens its monsters, Leave adds the win that raises the level, and
 * Show and Board report from the same count.
 */
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Point = Tarvo.Data.Master.ContentsPointMaster.KIND;

namespace Tarvo.Server.Api;

/// <summary>Tournaments: the same opponents in turn, stronger in each cycle.</summary>
sealed class TournamentsApi : IApi, IContest
{
    /// <summary>The best round of the others.</summary>
    const long BestRound = 60;

    public QuestEnum.TYPE Type => QuestEnum.TYPE.Tournament;

    public void Map(ApiRoutes routes) => routes.Get("tournaments", Show);

    /// <summary>
    /// The player's result is the number of rounds won, one less than the round to play next: with
    /// 5 wins the level is 6 and the result 5.
    /// </summary>
    public static Rankings.Board Board(Call call, string code) =>
        new(Rankings.RoundOf(call, code), Rankings.SoFar(call, code, BestRound), Level(call, call.World.Get<TournamentMaster>(code)) - 1)
        {
            IsOfRounds = true,
            PartyType = QuestEnum.TYPE.Tournament,
        };

    public void Enter(Call call, QuestMaster quest, BattlePlan plan)
    {
        var tournament = Of(call, quest);
        var level = Level(call, tournament);
        Refusal.Unless(QuestAt(call, tournament, level) == quest.Code, "この相手とは、いまは戦えません。");
        // The row with the highest FromLevel not above the level applies. With rows from 1, 10 and
        // 20, level 15 uses the one from 10. If none fits, the ratios below fall back to 1.
        var boost = call
            .World.Of<TournamentEnemyLevelBoostMaster>(row => row.GroupCode, tournament.TournamentEnemyLevelBoostGroupCode)
            .Where(row => row.FromLevel <= level)
            .MaxBy(row => row.FromLevel);
        foreach (var monster in plan.Monsters)
        {
            // Both values are set, so the monster starts with full health. The cast drops
            // fractions: 1501.5 becomes 1501.
            monster.Hp = monster.MaxHp = (int)(monster.MaxHp * (boost?.HpBoostRatio ?? 1));
            monster.Offense *= boost?.OffenseBoostRatio ?? 1;
        }
    }

    public void Leave(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        if (!outcome.IsWon)
            return;
        var tournament = Of(call, quest);
        // Read before the win is added, so the points are for the round just won: after 4 earlier
        // wins that is 5, not 6.
        var level = Level(call, tournament);
        call.State.Get<TournamentsSection>().Wins[tournament.Code, BeginOf(call, tournament)]++;
        call.RaisePoints(Point.Tournament, tournament.Code, level);
    }

    static object Show(Call call)
    {
        var tournament = call.World.Get<TournamentMaster>(call.Text("tournament_code"));
        var (points, rewards) = call.PointsAbout(tournament.Code);
        return new TournamentDTO
        {
            Id = 1,
            TournamentCode = tournament.Code,
            CurrentLevel = Level(call, tournament),
            Rank = Board(call, tournament.Code).Rank,
            ContentsPoints = points,
            ContentsPointRewards = rewards,
            QuestRevisedStatuses = [.. call.Charms()],
            MissionRewardReceivableCount = Missions.Badges(call).Missions,
        };
    }

    /// <summary>
    /// Goes from the quest to its table group, and from there to the first tournament that uses the
    /// group. A quest whose group belongs to no tournament is refused.
    /// </summary>
    static TournamentMaster Of(Call call, QuestMaster quest)
    {
        var table = call.World.Of<TournamentQuestTableMaster>(row => row.QuestCode, quest.Code).FirstOrDefault();
        return call.World.Rows<TournamentMaster>().FirstOrDefault(row => row.TournamentQuestTableGroupCode == table?.GroupCode)
            ?? throw Refusal.BadRequest();
    }

    static string QuestAt(Call call, TournamentMaster tournament, int level)
    {
        var rows = call.World.Of<TournamentQuestTableMaster>(row => row.GroupCode, tournament.TournamentQuestTableGroupCode);
        // Indexes count from 1. With 5 rows, level 5 gives index 5 and level 6 gives 1 again. The
        // group must have every index up to its row count, or First throws.
        return rows.First(row => row.Index == (level - 1) % rows.Count + 1).QuestCode;
    }

    /// <summary>The round to play next.</summary>
    static int Level(Call call, TournamentMaster tournament) =>
        1 + call.State.Get<TournamentsSection>().Wins[tournament.Code, BeginOf(call, tournament)];

    /// <summary>
    /// Part of the key for wins, so a tournament with a new beginning starts again at level 1. It
    /// asks for the quest of level 1, not of the current level, because Level itself needs this
    /// text.
    /// </summary>
    static string BeginOf(Call call, TournamentMaster tournament) =>
        call.World.Find<QuestMaster>(QuestAt(call, tournament, 1))?.BeginningAtText ?? "";
}
