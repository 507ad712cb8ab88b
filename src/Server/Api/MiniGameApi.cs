using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Tarvo.Data.MiniGame;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Family = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.Server.Api;

/// <summary>
/// The mini game. It runs in the client, from a seed that the server creates. The client sends a signed result with its history, which the
/// server replays: a score counts only if it follows from the history.
/// </summary>
sealed class MiniGameApi(SharedSettings settings) : IApi
{
    /// <summary>How many seals of each ordinary family are in the game. A client's draw may leave out some of them.</summary>
    const int SealsOfFamily = 8;

    /// <summary>The best daily score of the others: two to three right actions a second.</summary>
    const long BestOfDay = 450_000;

    /// <summary>Seconds by which the client's clock may get ahead of the server's during a run.</summary>
    const double ClockSlackSeconds = 5;

    /// <summary>The time at the start of the day in which none of the others has played yet.</summary>
    static readonly TimeSpan _dawn = TimeSpan.FromHours(1);

    const string DayFormat = "yyyyMMdd";

    public void Map(ApiRoutes routes)
    {
        routes.Get("mini_game_threes/", Show);
        routes.Post("mini_game_threes/start", Start);
        routes.Parting("mini_game_threes/complete", Complete);
        routes.Get("mini_game_threes/ranking_result", call =>
        {
            var (season, scores) = (Season(call)?.Code ?? "", ScoresOf(call, Season(call)?.Code ?? ""));
            return new OverallRankingDTO
            {
                Total = new()
                {
                    Rank = Board(call, season, isDaily: false).Rank,
                    Score = scores.BestScore,
                    Date = Day(call),
                },
                Daily =
                [
                    .. scores.DailyScores.Select(day => new DairyRankingDTO
                    {
                        Rank = Board(call, season, isDaily: true, day.Key).Rank,
                        Score = day.Value,
                        Date = day.Key,
                    }),
                ],
            };
        });
    }

    static object Show(Call call)
    {
        var season = Season(call);
        var code = season?.Code ?? "";
        return new MiniGameDTO
        {
            BestScore = ScoresOf(call, code).BestScore,
            MasterCode = code,
            Rank = Board(call, code, isDaily: true).Rank,
            TotalRank = Board(call, code, isDaily: false).Rank,
            DailyContentRankingMasterCode = MiniGameContent.DailyRanking,
            TotalContentRankingMasterCode = MiniGameContent.TotalRanking,
            SealCodes = [.. Seals(call).Select(seal => seal.Code)],
            StartStoryCode = season?.StartStoryCode ?? "",
        };
    }

    static object Start(Call call)
    {
        var season = SeasonToPlay(call);
        season.RunID++;
        season.StartedAt = call.Moment;
        do season.Seed = BitConverter.ToUInt32(RandomNumberGenerator.GetBytes(4));
        while (season.Seed == 0);
        return new MiniGameStartDTO
        {
            Id = season.RunID,
            RandomSeed = season.Seed,
            BasePoint = DefineValue.MINI_GAME_BASE_SCORE,
        };
    }

    object Complete(Call call)
    {
        var season = SeasonToPlay(call);
        // A client that missed the answer sends the same result again.
        if (season.Seed == 0 && season.RunID == call.Int("id") && season.LastScore == call.Long("score"))
            return Result(season);
        var signature = settings.MiniGame.Signature(Encoding.UTF8.GetString(call.Visit.Parameters.Body.Span), season.Seed, call.State.ID);
        var sent = call.Visit.Request.Headers["X-Requested-With"].ToString();
        var score = call.Long("score");
        var isSound =
            season.Seed != 0
            && call.Int("id") == season.RunID
            && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(sent))
            && FollowsFromHistory(call, season, score);
        if (!isSound)
            throw new Refusal("ミニゲームの結果を確認できませんでした。\nタイトル画面に戻ります。", status: AppStatus.MiniGameMismatch);

        (season.Seed, season.LastScore) = (0, score);
        season.BestScore = Math.Max(season.BestScore, score);
        season.DailyScores[Day(call)] = Math.Max(season.DailyScores.GetValueOrDefault(Day(call)), score);
        return Result(season);
    }

    static MiniGameCompleteDTO Result(MiniGameSection.Season season) => new() { Score = season.LastScore, BestScore = season.BestScore };

    bool FollowsFromHistory(Call call, MiniGameSection.Season season, long score)
    {
        if (GameHistoryPack.Decipher(call.Text("game_histories"), settings.MiniGame, call.State.ID, season.Seed) is not { } pack)
            return false;
        var (tuning, generator) = (MiniGameTuning.Standard, new MiniGameStartDTO { RandomSeed = season.Seed });
        return MiniGameReplay.Of(pack.Histories, tuning, Seals(call), generator.RandomValue, DefineValue.MINI_GAME_BASE_SCORE) is { } replay
            && replay.Score == score
            && generator.RandomSeed == call.Long("random_seed")
            && call.Int("timer") == (int)tuning.DefaultLimitTime
            && replay.Seconds <= (call.Visit.ArrivedAt - season.StartedAt).TotalSeconds + ClockSlackSeconds;
    }

    /// <summary>The player's results in the season that can be played now.</summary>
    static MiniGameSection.Season SeasonToPlay(Call call)
    {
        var season = Season(call);
        Refusal.Unless(season?.IsChallenge(call.Moment.DateTime) == true, "ミニゲームは開催期間外です。");
        return call.State.Get<MiniGameSection>().Seasons["", season.Code] ??= new();
    }

    /// <summary>The season that is running or showing its results; null if there is none.</summary>
    static MiniGameMaster? Season(Call call) =>
        call.World.Rows<MiniGameMaster>().FirstOrDefault(season => season.IsAvailable(call.Moment.DateTime));

    /// <summary>A season's ranking by the best run, or that of one of its days: today if none is given.</summary>
    internal static Rankings.Board Board(Call call, string season, bool isDaily, string day = "")
    {
        var scores = ScoresOf(call, season);
        if (!isDaily)
        {
            var bests = BestsOfOthers(call, season);
            return new(season, BestOfDay, scores.BestScore)
            {
                Parties = 0,
                ValueOf = rival => bests.GetValueOrDefault(rival),
                IsFresh = bests.Count == 0,
            };
        }

        day = day.Length > 0 ? day : Day(call);
        return new(season + day, BestOfDay, scores.DailyScores.GetValueOrDefault(day))
        {
            Parties = 0,
            Step = DefineValue.MINI_GAME_BASE_SCORE,
            IsFresh = day == Day(call) && call.Moment - call.Moment.GameDay().Begin() < _dawn,
        };
    }

    /// <summary>Everybody's best run is their highest result in the season's daily rankings so far.</summary>
    static Dictionary<Rivals.Rival, long> BestsOfOthers(Call call, string season)
    {
        if (call.World.Find<MiniGameMaster>(season) is not { } row)
            return [];
        var (first, last) = (DateOnly.FromDateTime(row.BeginningDate), DateOnly.FromDateTime(row.DisplayDate));
        return Enumerable
            .Range(0, last.DayNumber - first.DayNumber + 1)
            .Select(first.AddDays)
            .Where(day => day <= call.Moment.GameDay())
            .SelectMany(day => Board(call, season, isDaily: true, Text(day)).Others)
            .GroupBy(line => line.Rival, line => line.Value)
            .ToDictionary(runs => runs.Key, runs => runs.Max());
    }

    /// <summary>The days of a season on which the player has finished a run, in order.</summary>
    internal static IReadOnlyList<(DateOnly Day, Rankings.Board Board)> DailyBoards(Call call, string season) =>
        [
            .. ScoresOf(call, season)
                .DailyScores.Keys.Select(day =>
                    (DateOnly.ParseExact(day, DayFormat, CultureInfo.InvariantCulture), Board(call, season, isDaily: true, day))
                ),
        ];

    static MiniGameSection.Season ScoresOf(Call call, string season) => call.State.Get<MiniGameSection>().Seasons["", season] ?? new();

    /// <summary>Heads of every kind, and enough seals of the three families that beat each other.</summary>
    static IEnumerable<SealMaster> Seals(Call call)
    {
        var seals = call.World.Rows<SealMaster>();
        return seals
            .Where(seal => seal.Category is Family.Angel or Family.Devil or Family.Amulet)
            .GroupBy(seal => seal.Category)
            .SelectMany(family => family.Take(SealsOfFamily))
            .Concat(seals.Where(seal => seal.IsHead).GroupBy(seal => seal.Kind).SelectMany(kind => kind.Take(2)));
    }

    static string Day(Call call) => Text(call.Moment.GameDay());

    static string Text(DateOnly day) => day.ToString(DayFormat, CultureInfo.InvariantCulture);
}
