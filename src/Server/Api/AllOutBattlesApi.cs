using Tarvo.Server.Battle;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Point = Tarvo.Data.Master.ContentsPointMaster.KIND;
using Standing = Tarvo.Server.State.AllOutBattlesSection.Standing;

namespace Tarvo.Server.Api;

/// <summary>
/// All-out battles: one opponent whose wounds stay, and several parties that go at it one after the other. A unit that has fought is
/// spent until the challenge is over.
/// </summary>
sealed class AllOutBattlesApi : IApi, IContest
{
    /// <summary>Points for all of the opponent's life, for its end, and for each second that the parties had left.</summary>
    const long HpScore = 100_000;
    const long ClearScore = 80_000;
    const long SecondScore = 200;
    const int SecondsByParty = 180;

    /// <summary>What the best of the others reach.</summary>
    const long BestScore = 2_300_000;
    const long BestTotal = 30_000_000;

    public QuestEnum.TYPE Type => QuestEnum.TYPE.AllOutBattle;

    public void Map(ApiRoutes routes)
    {
        routes.Get("all_out_battles", call => State(call, call.World.Get<AllOutBattleMaster>(call.Text("all_out_battle_code"))));
        routes.Post("all_out_battles/select_difficulty", Select);
        routes.Post("all_out_battles/surrender", GiveUp);
        routes.Post("all_out_battles/skip", Skip);
        routes.DayOver(SettleLeftChallenges);
    }

    /// <summary>
    /// A challenge whose period has ended since counts as given up in time, with the wounds that it has left. It goes on if that was only a
    /// look at a later date.
    /// </summary>
    static void SettleLeftChallenges(Call call)
    {
        foreach (var battle in call.World.Rows<AllOutBattleMaster>())
            if (
                StandingIn(call, battle) is { Difficulty.Length: > 0 } standing
                && QuestOf(call, battle) is { EndAtText.Length: > 0 } quest
                && GameTime.Read(quest.EndAtText) <= call.Visit.ArrivedAt
            )
                Count(call, battle, standing);
    }

    public static Rankings.Board Board(Call call, string code, bool isTotal)
    {
        var battle = call.World.Get<AllOutBattleMaster>(code);
        var standing = StandingIn(call, battle);
        Rankings.Board board = isTotal
            ? new(code + "_total", BestTotal, standing.TotalScore)
            : new(code + "_best", BestScore, standing.BestScore);
        return board with
        {
            QuestCode = standing.BestDifficulty,
            PartyType = QuestEnum.TYPE.AllOutBattle,
            QuestCodes = [.. Difficulties(call, battle).Select(row => row.Code)],
            Parties = SettingOf(call, battle).MaxTryCount,
        };
    }

    /// <summary>The player's whole state; every answer has it.</summary>
    public AllOutBattleDTO State(Call call, QuestMaster quest) => State(call, Of(call, quest).Battle);

    public bool IsPractice(Call call, QuestMaster quest) => StandingIn(call, Of(call, quest).Battle).IsMock || IsAbandoned(call);

    public void Enter(Call call, QuestMaster quest, BattlePlan plan)
    {
        var (battle, difficulty) = Of(call, quest);
        var (standing, setting) = (StandingIn(call, battle), SettingOf(call, battle));
        var parties = call.State.Get<PartiesSection>();
        Refusal.Unless(standing.Difficulty == difficulty.Code, "先に難易度を選んでください。");
        Refusal.Unless(
            !plan.UnitIDs.Any(parties.SpentUnits.Contains) && !plan.SealIDs.Any(parties.SpentSeals.Contains),
            "すでに出撃したユニットまたはシールが含まれています。"
        );
        (plan.Monsters[0].MaxHp, plan.Monsters[0].Hp) = ((int)HpOf(call, difficulty), (int)standing.EnemyHp);
        (plan.MaxPoints, plan.Repicks, plan.HasFaces) = (setting.MaxBP, setting.RepickCount, true);
        parties.SentUnits = [.. plan.UnitIDs];
        parties.SentSeals = [.. plan.SealIDs];
    }

    public void Leave(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        var (battle, _) = Of(call, quest);
        var (standing, parties) = (StandingIn(call, battle), call.State.Get<PartiesSection>());

        // Meanwhile the period may have ended, and the challenge with it. A battle that was broken off is fought again.
        if (FoughtIn(call, battle).Length == 0 || IsAbandoned(call) || outcome.Result == BattleResultDTO.RESULT.surrender)
            return;
        standing.EnemyHp = outcome.IsWon ? 0 : Math.Max(1, standing.EnemyHp - outcome.Damage);
        standing.Milliseconds += outcome.Milliseconds;
        standing.Parties.Add(
            new()
            {
                ID = standing.Parties.Count + 1,
                AllOutBattleID = 1,
                Index = standing.Parties.Count,
                UsedUnitIDs = [.. parties.SentUnits],
                UsedSealIDs = [.. parties.SentSeals],
            }
        );
        parties.SpentUnits.AddRange(parties.SentUnits);
        parties.SpentSeals.AddRange(parties.SentSeals);
        standing.LastScore = new();
        if (standing.EnemyHp == 0 || standing.Parties.Count >= SettingOf(call, battle).MaxTryCount)
            Settle(call, battle, standing);
    }

    static object Select(Call call)
    {
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(call.Text("all_out_battle_quest_code"));
        var battle = call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode);
        var isMock = call.Bool("mock");
        Refusal.Unless(FoughtIn(call, battle).Length == 0, "挑戦中の総力戦があります。");
        call.QuestToPlay(call.World.Get<QuestMaster>(difficulty.QuestCode));
        if (!isMock)
            CountChallenges(call, battle, 1);
        var standing = call.State.Get<AllOutBattlesSection>().Standings[battle.Code, PeriodOf(call, battle)] ??= new();
        standing.Difficulty = difficulty.Code;
        standing.IsMock = isMock;
        standing.EnemyHp = HpOf(call, difficulty);
        (standing.Milliseconds, standing.Counted) = (0, 0);
        standing.Parties = [];
        standing.LastScore = new();
        Forget(call);
        return State(call, battle);
    }

    static object GiveUp(Call call)
    {
        // The call names no battle, and one that has ended may have been left in the middle of a challenge.
        var battle = call
            .World.Rows<AllOutBattleMaster>()
            .FirstOrDefault(row =>
                call.World.Find<AllOutBattleQuestMaster>(StandingIn(call, row).Difficulty) is { } difficulty
                && call.IsOn(call.World.Get<QuestMaster>(difficulty.QuestCode))
            );
        Refusal.Unless(battle != null, "挑戦中の総力戦がありません。");
        Settle(call, battle, StandingIn(call, battle));
        return State(call, battle);
    }

    static object Skip(Call call)
    {
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(call.Text("all_out_battle_quest_code"));
        var battle = call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode);
        var (standing, count) = (StandingIn(call, battle), call.Count("count", 100));
        var score = call.State.Get<AllOutBattlesSection>().DailyScores[difficulty.Code, call.Today];
        Refusal.Unless(SettingOf(call, battle).DailyChallengeCount > 0, "この総力戦はスキップできません。");
        Refusal.Unless(score > 0, "今日の最高スコアがないため、スキップできません。");
        call.QuestToPlay(call.World.Get<QuestMaster>(difficulty.QuestCode));
        CountChallenges(call, battle, count);
        standing.TotalScore += score * count;
        call.AddPoints(Point.TotalScoreAllOutBattle, battle.Code, score * count);
        return State(call, battle);
    }

    /// <summary>The challenge is over, one way or another.</summary>
    static void Settle(Call call, AllOutBattleMaster battle, Standing standing)
    {
        Count(call, battle, standing);
        (standing.Difficulty, standing.Counted) = ("", 0);
        Forget(call);
    }

    /// <summary>Gives the challenge its score, as far as it hasn't been counted yet.</summary>
    static void Count(Call call, AllOutBattleMaster battle, Standing standing)
    {
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(standing.Difficulty);
        var (full, isWon) = (HpOf(call, difficulty), standing.EnemyHp == 0);
        var spare = SecondsByParty * SettingOf(call, battle).MaxTryCount - standing.Milliseconds / 1000;
        var hp = HpScore * difficulty.ScoreMultiplier * (full - standing.EnemyHp) / full;
        var clear = isWon ? ClearScore * difficulty.ScoreMultiplier : 0;
        var time = isWon ? SecondScore * difficulty.ScoreMultiplier * Math.Max(0, spare) : 0;
        var score = hp + clear + time;
        standing.LastScore = new()
        {
            TotalScore = score,
            ClearScore = clear,
            EnemyHpScore = hp,
            BattleTotalTimeScore = time,
        };
        if (!standing.IsMock)
        {
            if (score > standing.BestScore)
                (standing.BestScore, standing.BestDifficulty) = (score, difficulty.Code);
            standing.TotalScore += score - standing.Counted;
            var daily = call.State.Get<AllOutBattlesSection>().DailyScores;
            daily[difficulty.Code, call.Today] = Math.Max(daily[difficulty.Code, call.Today], score);
            call.RaisePoints(Point.MaxScoreAllOutBattle, battle.Code, score);
            call.AddPoints(Point.TotalScoreAllOutBattle, battle.Code, score - standing.Counted);
            standing.Counted = score;
        }
    }

    /// <summary>Whether the challenge for which the last battle was begun is gone: its end then counts for no other.</summary>
    static bool IsAbandoned(Call call) => call.State.Get<PartiesSection>().SentUnits.Count == 0;

    /// <summary>Nobody is spent or on the field any more.</summary>
    static void Forget(Call call)
    {
        var parties = call.State.Get<PartiesSection>();
        parties.SpentUnits.Clear();
        parties.SpentSeals.Clear();
        parties.SentUnits.Clear();
        parties.SentSeals.Clear();
    }

    static void CountChallenges(Call call, AllOutBattleMaster battle, int count)
    {
        var limit = SettingOf(call, battle).DailyChallengeCount;
        Refusal.Unless(limit == 0 || call.Tallies[battle.Code, call.Today] + count <= limit, "本日の回数上限に達しています。");
        call.Tallies[battle.Code, call.Today] += count;
    }

    static AllOutBattleDTO State(Call call, AllOutBattleMaster battle)
    {
        var standing = StandingIn(call, battle);
        var (points, rewards) = call.PointsAbout(battle.Code);
        var difficulties = Difficulties(call, battle);
        var fought = difficulties.FirstOrDefault(row => row.Code == FoughtIn(call, battle));
        return new()
        {
            ID = 1,
            PlayerID = call.State.ID,
            AllOutBattleCode = battle.Code,
            CurrentAllOutBattleQuestCode = fought?.Code ?? "",
            Score = standing.BestScore,
            MaxScore = standing.BestScore,
            TotalScore = standing.TotalScore,
            CurrentScore = standing.LastScore.TotalScore,
            ScoreDetail = standing.LastScore,
            CurrentEnemyHP = standing.EnemyHp,
            MaxEnemyHP = fought == null ? 0 : HpOf(call, fought),
            UsedParties = standing.Parties,
            QuestInfos =
            [
                .. difficulties.Select(row => new QuestInfo
                {
                    AllOutBattleQuestCode = row.Code,
                    EnemyHP = HpOf(call, row),
                    MaxDailyScore = call.State.Get<AllOutBattlesSection>().DailyScores[row.Code, call.Today],
                }),
            ],
            Rank = Board(call, battle.Code, isTotal: false).Rank,
            TotalRank = Board(call, battle.Code, isTotal: true).Rank,
            ContentsPoints = points,
            ContentsPointRewards = rewards,
            DailyChallengeCount = call.Tallies[battle.Code, call.Today],
            MockBattle = standing.IsMock,
        };
    }

    /// <summary>The player's standing in the battle's present period, to read; only a challenge makes one.</summary>
    static Standing StandingIn(Call call, AllOutBattleMaster battle) =>
        call.State.Get<AllOutBattlesSection>().Standings[battle.Code, PeriodOf(call, battle)] ?? new();

    static string PeriodOf(Call call, AllOutBattleMaster battle) => QuestOf(call, battle)?.BeginningAtText ?? "";

    /// <summary>
    /// The difficulty being fought. A challenge ends with its period: given up later, it would change a ranking that is over, in place of
    /// the one that is fought.
    /// </summary>
    static string FoughtIn(Call call, AllOutBattleMaster battle) =>
        call.HasEnded(QuestOf(call, battle)?.EndAtText ?? "") ? "" : StandingIn(call, battle).Difficulty;

    /// <summary>The easiest quest, whose period is that of all.</summary>
    static QuestMaster? QuestOf(Call call, AllOutBattleMaster battle) =>
        call.World.Find<QuestMaster>(Difficulties(call, battle)[0].QuestCode);

    static IReadOnlyList<AllOutBattleQuestMaster> Difficulties(Call call, AllOutBattleMaster battle) =>
        call.World.Of<AllOutBattleQuestMaster>(row => row.AllOutBattleCode, battle.Code);

    static AllOutBattleSettingMaster SettingOf(Call call, AllOutBattleMaster battle) =>
        call.World.Get<AllOutBattleSettingMaster>(battle.AllOutBattleSettingCode);

    static (AllOutBattleMaster Battle, AllOutBattleQuestMaster Difficulty) Of(Call call, QuestMaster quest)
    {
        var difficulty = call.World.Of<AllOutBattleQuestMaster>(row => row.QuestCode, quest.Code)[0];
        return (call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode), difficulty);
    }

    /// <summary>The harder it is, the more parties it takes. It comes in whole bars.</summary>
    static long HpOf(Call call, AllOutBattleQuestMaster difficulty)
    {
        long own = Muster.Monsters(call.World, call.World.Get<QuestMaster>(difficulty.QuestCode), 0)[0].MaxHp;
        var bar = SettingOf(call, call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode)).MaxHPGauge;
        return Math.Max(1, own * difficulty.SortOrder / bar) * bar;
    }
}
