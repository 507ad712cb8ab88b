/*
 * Runs a challenge from the choice of a difficulty to its score. Select stores a new challenge
 * under the battle and its period, Enter checks each party and notes it as Sent, and Leave takes
 * over the damage and time and moves that party to the spent ones. When the opponent is beaten,
 * the parties run out or the player gives up, End has Count turn the state into points and then
 * clears the challenge. Skip earns today's best score again without a battle. Most answers are
 * built by State, and the period's Scores object is what all these steps share.
 */
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Challenge = Tarvo.Server.State.AllOutBattlesSection.Challenge;
using Point = Tarvo.Data.Master.ContentsPointMaster.KIND;
using Scores = Tarvo.Server.State.AllOutBattlesSection.Scores;

namespace Tarvo.Server.Api;

/// <summary>
/// All-out battles: several parties fight the same opponent one after the other, and it never heals. A unit that has fought is spent until
/// the challenge is over.
/// </summary>
sealed class AllOutBattlesApi : IApi, IContest
{
    /// <summary>Points for all of the opponent's HP, for defeating it, and for each second left.</summary>
    const long HpScore = 100_000;
    /// <summary>
    /// Given only when the opponent's HP has reached exactly 0, and multiplied by the difficulty's
    /// ScoreMultiplier like the other two.
    /// </summary>
    const long ClearScore = 80_000;
    const long SecondScore = 200;
    /// <summary>
    /// Time allowed for each party that may be sent, used or not: with a MaxTryCount of 5 the whole
    /// challenge has 900 seconds, and what is left of them earns points.
    /// </summary>
    const int SecondsByParty = 180;

    /// <summary>The best score of the other players.</summary>
    const long BestScore = 2_300_000;

    /// <summary>High enough that from the first day on, every other player's total exceeds their best score.</summary>
    const long BestTotal = 30_000_000;

    public QuestEnum.TYPE Type => QuestEnum.TYPE.AllOutBattle;

    public void Map(ApiRoutes routes)
    {
        routes.Get("all_out_battles", call => State(call, call.World.Get<AllOutBattleMaster>(call.Text("all_out_battle_code"))));
        routes.Post("all_out_battles/select_difficulty", Select);
        routes.Post("all_out_battles/surrender", GiveUp);
        routes.Post("all_out_battles/skip", Skip);
        // Needed because ChallengeIn hides a challenge once its period is over, so that neither
        // Leave nor GiveUp could bring it to an end any more.
        routes.DayOver(SettleLeftChallenges);
    }

    /// <summary>
    /// Settles a challenge whose period has ended, as if the player had given it up in time. It continues if that was only a look at a
    /// later date.
    /// </summary>
    static void SettleLeftChallenges(Call call)
    {
        // The end is compared with the time of arrival, since a day-over call is itself dated to
        // the earlier day. A battle whose quest has no end is passed over. The challenge stays in
        // place after counting, and its Counted value keeps a second count from adding the same
        // points.
        foreach (var battle in call.World.Rows<AllOutBattleMaster>())
            if (
                ScoresIn(call, battle) is { Challenge: not null } scores
                && QuestOf(call, battle) is { EndAtText.Length: > 0 } quest
                && GameTime.Read(quest.EndAtText) <= call.Visit.ArrivedAt
            )
                Count(call, battle, scores);
    }

    /// <summary>
    /// Both boards belong to the same round and differ in the suffix of their name, in the score to
    /// compare with, and in the player's own value: the sum of all challenges or the best single
    /// one.
    /// </summary>
    public static Rankings.Board Board(Call call, string code, bool isTotal)
    {
        var battle = call.World.Get<AllOutBattleMaster>(code);
        var (scores, round) = (ScoresIn(call, battle), Rankings.RoundOf(call, code));
        Rankings.Board board = isTotal
            ? new(round + "_total", Rankings.SoFar(call, code, BestTotal), scores.TotalScore)
            : new(round + "_best", BestScore, scores.BestScore);
        // Adds what both boards have in common, whichever of them was chosen above.
        return board with
        {
            QuestCode = scores.BestDifficulty,
            PartyType = QuestEnum.TYPE.AllOutBattle,
            QuestCodes = [.. Difficulties(call, battle).Select(row => row.Code)],
            Parties = SettingOf(call, battle).MaxTryCount,
        };
    }

    /// <summary>The player's whole state, which every answer contains.</summary>
    public AllOutBattleDTO State(Call call, QuestMaster quest) => State(call, Of(call, quest).Battle);

    /// <summary>Also true if the player gave the challenge up during the battle: a new one hasn't sent a party yet.</summary>
    public bool IsPractice(Call call, QuestMaster quest) =>
        ScoresIn(call, Of(call, quest).Battle).Challenge is not { IsMock: false, Sent: not null };

    /// <summary>
    /// Puts the challenge's state into the battle plan. The party is only noted as Sent here and
    /// becomes spent in Leave, so a battle that is surrendered costs neither its units nor its
    /// seals.
    /// </summary>
    public void Enter(Call call, QuestMaster quest, BattlePlan plan)
    {
        var (battle, difficulty) = Of(call, quest);
        var (challenge, setting) = (ScoresIn(call, battle).Challenge, SettingOf(call, battle));
        // The quest must be the one of the chosen difficulty. This also refuses when there is no
        // challenge at all, as null equals no code, so the lines below can rely on one.
        Refusal.Unless(challenge?.Difficulty == difficulty.Code, "先に難易度を選んでください。");
        Refusal.Unless(
            !challenge.Parties.Exists(spent =>
                spent.UsedUnitIDs.Intersect(plan.UnitIDs).Any() || spent.UsedSealIDs.Intersect(plan.SealIDs).Any()
            ),
            "すでに出撃したユニットまたはシールが含まれています。"
        );
        (plan.Monsters[0].MaxHp, plan.Monsters[0].Hp) = ((int)HpOf(call, difficulty), (int)challenge.EnemyHp);
        (plan.MaxPoints, plan.Repicks, plan.HasFaces) = (setting.MaxBP, setting.RepickCount, true);
        // Replaces a party that was sent before but never came back. The ID counts from 1 and the
        // index from 0, so the third party has ID 3 and index 2.
        challenge.Sent = new()
        {
            ID = challenge.Parties.Count + 1,
            AllOutBattleID = 1,
            Index = challenge.Parties.Count,
            UsedUnitIDs = [.. plan.UnitIDs],
            UsedSealIDs = [.. plan.SealIDs],
        };
    }

    /// <summary>
    /// Carries the result of a battle over into the challenge, and ends the challenge if this was
    /// its last battle.
    /// </summary>
    public void Leave(Call call, QuestMaster quest, BattleOutcome outcome)
    {
        var (battle, _) = Of(call, quest);

        // The period may have ended meanwhile, and the challenge with it. A surrendered battle can be fought again.
        if (ChallengeIn(call, battle) is not { Sent: { } party } challenge || outcome.Result == BattleResultDTO.RESULT.surrender)
            return;
        // An HP of 0 means defeated to Count and to the check below, so without a win at least 1
        // is left: 500 HP less 700 damage gives 1, not 0.
        challenge.EnemyHp = outcome.IsWon ? 0 : Math.Max(1, challenge.EnemyHp - outcome.Damage);
        challenge.Milliseconds += outcome.Milliseconds;
        // Asked before the party is added, so it holds only for the first party of a challenge.
        if (challenge.Parties.Count == 0)
            call.BeginLaterParty(quest);
        challenge.Parties.Add(party);
        // With nothing sent any more, a second report of the same battle returns early above and
        // can't take damage off twice.
        challenge.Sent = null;
        if (challenge.EnemyHp == 0 || challenge.Parties.Count >= SettingOf(call, battle).MaxTryCount)
            End(call, battle);
    }

    /// <summary>
    /// Starts a challenge. All refusals come before the new challenge is stored, and a running one
    /// must be ended first.
    /// </summary>
    static object Select(Call call)
    {
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(call.Text("all_out_battle_quest_code"));
        var battle = call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode);
        var isMock = call.Bool("mock");
        Refusal.Unless(ChallengeIn(call, battle) == null, "挑戦中の大乱戦があります。");
        call.QuestToPlay(call.World.Get<QuestMaster>(difficulty.QuestCode));
        // A mock challenge doesn't use up one of the day's challenges.
        if (!isMock)
            CountChallenges(call, battle, 1);
        // Stores the Scores object if the period has none yet. ScoresIn would return one that
        // belongs to nobody, and the challenge would be lost with it.
        var scores = call.State.Get<AllOutBattlesSection>().Periods[battle.Code, PeriodOf(call, battle)] ??= new();
        scores.Challenge = new()
        {
            Difficulty = difficulty.Code,
            IsMock = isMock,
            EnemyHp = HpOf(call, difficulty),
        };
        // Clears the result of the challenge before, which State would otherwise show as the
        // current score.
        scores.LastScore = new();
        return State(call, battle);
    }

    static object GiveUp(Call call)
    {
        // The call names no battle, and one that has ended may still have an unfinished challenge.
        var battle = call.World.Rows<AllOutBattleMaster>().FirstOrDefault(row => ChallengeIn(call, row) != null);
        // Also refuses when the battle's days are over, since ChallengeIn then finds nothing. Such
        // a challenge is settled by SettleLeftChallenges.
        Refusal.Unless(battle != null, "挑戦中の大乱戦がありません。");
        End(call, battle);
        return State(call, battle);
    }

    /// <summary>
    /// Counts today's best score of a difficulty again, as often as asked: 250,000 points three
    /// times add 750,000 to the total. The best score stays as it is, since Count has already
    /// compared this one with it.
    /// </summary>
    static object Skip(Call call)
    {
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(call.Text("all_out_battle_quest_code"));
        var battle = call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode);
        var (scores, count) = (ScoresIn(call, battle), call.Count("count", 100));
        var score = call.State.Get<AllOutBattlesSection>().DailyScores[difficulty.Code, call.Today];
        // A limit of 0 means unlimited challenges in CountChallenges, and skipping without a limit
        // would give points without end.
        Refusal.Unless(SettingOf(call, battle).DailyChallengeCount > 0, "この大乱戦はスキップできません。");
        Refusal.Unless(score > 0, "本日の最大スコアがないため、スキップできません。");
        call.QuestToPlay(call.World.Get<QuestMaster>(difficulty.QuestCode));
        CountChallenges(call, battle, count);
        scores.TotalScore += score * count;
        call.AddPoints(Point.TotalScoreAllOutBattle, battle.Code, score * count);
        return State(call, battle);
    }

    /// <summary>Ends the challenge, however it went.</summary>
    static void End(Call call, AllOutBattleMaster battle)
    {
        var scores = ScoresIn(call, battle);
        // Must come before the challenge is cleared, since Count reads it. WasMock then keeps its
        // kind, so that State can still tell what the last challenge was.
        Count(call, battle, scores);
        (scores.Challenge, scores.WasMock) = (null, scores.Challenge!.IsMock);
    }

    /// <summary>Adds the challenge's score, except for what has already been counted.</summary>
    static void Count(Call call, AllOutBattleMaster battle, Scores scores)
    {
        var challenge = scores.Challenge!;
        var difficulty = call.World.Get<AllOutBattleQuestMaster>(challenge.Difficulty);
        var (full, isWon) = (HpOf(call, difficulty), challenge.EnemyHp == 0);
        // With 5 tries and 400,000 milliseconds fought, 900 - 400 leaves 500 seconds. It can fall
        // below 0, which the time score below treats as 0.
        var spare = SecondsByParty * SettingOf(call, battle).MaxTryCount - challenge.Milliseconds / 1000;
        // The division comes last so that partial damage isn't rounded away. With a multiplier of
        // 2, a full HP of 1,000 and 250 left, it is 200,000 * 750 / 1,000 = 150,000.
        var hp = HpScore * difficulty.ScoreMultiplier * (full - challenge.EnemyHp) / full;
        var clear = isWon ? ClearScore * difficulty.ScoreMultiplier : 0;
        var time = isWon ? SecondScore * difficulty.ScoreMultiplier * Math.Max(0, spare) : 0;
        var score = hp + clear + time;
        scores.LastScore = new()
        {
            TotalScore = score,
            ClearScore = clear,
            EnemyHpScore = hp,
            BattleTotalTimeScore = time,
        };
        // A mock challenge gets this far: its result is shown as the last score, but changes no
        // best score, total or points.
        if (!challenge.IsMock)
        {
            // An equal score changes nothing, so the difficulty that reached it first stays.
            if (score > scores.BestScore)
                (scores.BestScore, scores.BestDifficulty) = (score, difficulty.Code);
            // Only the growth since the last count is added. If 100,000 were counted before and
            // the score is now 150,000, the total rises by 50,000.
            scores.TotalScore += score - challenge.Counted;
            var daily = call.State.Get<AllOutBattlesSection>().DailyScores;
            // Keeps the day's highest score of this difficulty, which Skip pays out and QuestInfos
            // shows.
            daily[difficulty.Code, call.Today] = Math.Max(daily[difficulty.Code, call.Today], score);
            call.RaisePoints(Point.MaxScoreAllOutBattle, battle.Code, score);
            call.AddPoints(Point.TotalScoreAllOutBattle, battle.Code, score - challenge.Counted);
            // Has to follow the two additions above, which still need the old value.
            challenge.Counted = score;
        }
    }

    /// <summary>
    /// Refuses before it counts, so the tally never passes a limit through here. With a limit of 3
    /// and 2 used, one more is accepted and two are refused. A limit of 0 lets everything through,
    /// but the tally still rises.
    /// </summary>
    static void CountChallenges(Call call, AllOutBattleMaster battle, int count)
    {
        var limit = SettingOf(call, battle).DailyChallengeCount;
        Refusal.Unless(limit == 0 || call.Tallies[battle.Code, call.Today] + count <= limit, "本日の回数上限に達しています。");
        call.Tallies[battle.Code, call.Today] += count;
    }

    /// <summary>
    /// Builds the answer from the stored scores and the present challenge. Outside the battle's
    /// days the scores remain, while the current HP is 0 and the used parties are empty.
    /// </summary>
    static AllOutBattleDTO State(Call call, AllOutBattleMaster battle)
    {
        var (scores, challenge) = (ScoresIn(call, battle), ChallengeIn(call, battle));
        var (points, rewards) = call.PointsAbout(battle.Code);
        var difficulties = Difficulties(call, battle);
        // Without a challenge no row matches, so the code becomes empty and the maximum HP 0.
        var fought = difficulties.FirstOrDefault(row => row.Code == challenge?.Difficulty);
        return new()
        {
            ID = 1,
            PlayerID = call.State.ID,
            AllOutBattleCode = battle.Code,
            CurrentAllOutBattleQuestCode = fought?.Code ?? "",
            Score = scores.BestScore,
            MaxScore = scores.BestScore,
            TotalScore = scores.TotalScore,
            CurrentScore = scores.LastScore.TotalScore,
            ScoreDetail = scores.LastScore,
            CurrentEnemyHP = challenge?.EnemyHp ?? 0,
            MaxEnemyHP = fought == null ? 0 : HpOf(call, fought),
            UsedParties = challenge?.Parties ?? [],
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
            MockBattle = challenge?.IsMock ?? scores.WasMock,
        };
    }

    /// <summary>The player's scores in the battle's present period, for reading only. Challenges create them.</summary>
    static Scores ScoresIn(Call call, AllOutBattleMaster battle) =>
        call.State.Get<AllOutBattlesSection>().Periods[battle.Code, PeriodOf(call, battle)] ?? new();

    /// <summary>
    /// The beginning tells the runs of a battle apart: when it is held again with another
    /// beginning, the player starts with new scores. Changing the date of a running battle would do
    /// the same.
    /// </summary>
    static string PeriodOf(Call call, AllOutBattleMaster battle) => QuestOf(call, battle)?.BeginningAtText ?? "";

    /// <summary>
    /// The present challenge. Outside the battle's days there is none, since giving it up would change a ranking that is over.
    /// </summary>
    static Challenge? ChallengeIn(Call call, AllOutBattleMaster battle) =>
        QuestOf(call, battle) is { } quest && call.IsOn(quest) ? ScoresIn(call, battle).Challenge : null;

    /// <summary>The easiest quest. All difficulties have the same period.</summary>
    static QuestMaster? QuestOf(Call call, AllOutBattleMaster battle) =>
        call.World.Find<QuestMaster>(Difficulties(call, battle)[0].QuestCode);

    /// <summary>
    /// QuestOf takes the first row, so each battle needs at least one difficulty, and the easiest
    /// has to come first.
    /// </summary>
    static IReadOnlyList<AllOutBattleQuestMaster> Difficulties(Call call, AllOutBattleMaster battle) =>
        call.World.Of<AllOutBattleQuestMaster>(row => row.AllOutBattleCode, battle.Code);

    static AllOutBattleSettingMaster SettingOf(Call call, AllOutBattleMaster battle) =>
        call.World.Get<AllOutBattleSettingMaster>(battle.AllOutBattleSettingCode);

    /// <summary>
    /// Finds the way back from a quest to its battle. The quest must belong to an all-out battle,
    /// since the first match is taken without a check.
    /// </summary>
    static (AllOutBattleMaster Battle, AllOutBattleQuestMaster Difficulty) Of(Call call, QuestMaster quest)
    {
        var difficulty = call.World.Of<AllOutBattleQuestMaster>(row => row.QuestCode, quest.Code)[0];
        return (call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode), difficulty);
    }

    /// <summary>The opponent's HP, in whole bars. The harder the difficulty, the more parties it takes.</summary>
    static long HpOf(Call call, AllOutBattleQuestMaster difficulty)
    {
        // Held as a long so that the product below is calculated in 64 bits.
        long own = Muster.Monsters(call.World, call.World.Get<QuestMaster>(difficulty.QuestCode), 0)[0].MaxHp;
        var bar = SettingOf(call, call.World.Get<AllOutBattleMaster>(difficulty.AllOutBattleCode)).MaxHPGauge;
        // Rounds down to whole bars, but never below one. An own HP of 250,000 at sort order 3 is
        // 750,000, which with bars of 400,000 gives one bar, so 400,000. Count divides by this
        // result.
        return Math.Max(1, own * difficulty.SortOrder / bar) * bar;
    }
}
