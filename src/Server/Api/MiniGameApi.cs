using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Family = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.Server.Api;

/// <summary>
/// The mini game. It runs in the client, from a seed that is made here; the result comes signed with texts that both know, so that
/// a score can't simply be written.
/// </summary>
sealed class MiniGameApi(SharedSettings settings) : IApi
{
    /// <summary>Seals of each ordinary family in the game; a draw may leave out some of them.</summary>
    const int SealsOfFamily = 8;

    /// <summary>What the best of the others reach, in a run and over a season.</summary>
    const long BestRun = 900_000;
    const long BestTotal = 20_000_000;

    public void Map(ApiRoutes routes)
    {
        routes.Get("mini_game_threes/", Show);
        routes.Post("mini_game_threes/start", Start);
        routes.Post("mini_game_threes/complete", Complete);
        routes.Get("mini_game_threes/ranking_result", call =>
        {
            var section = Section(call);
            return new OverallRankingDTO
            {
                Total = new()
                {
                    Rank = Rivals.RankOf(section.Season, BestTotal, section.TotalScore),
                    Score = section.TotalScore,
                    Date = Day(call),
                },
                Daily =
                [
                    .. section.DailyScores.Select(day => new DairyRankingDTO
                    {
                        Rank = Rivals.RankOf(section.Season + day.Key, BestRun, day.Value),
                        Score = day.Value,
                        Date = day.Key,
                    }),
                ],
            };
        });
    }

    static object Show(Call call)
    {
        var (season, section) = (Season(call), Section(call));
        return new MiniGameDTO
        {
            BestScore = section.BestScore,
            MasterCode = season?.Code ?? "",
            Rank = Rivals.RankOf(section.Season + Day(call), BestRun, section.DailyScores.GetValueOrDefault(Day(call))),
            TotalRank = Rivals.RankOf(section.Season, BestTotal, section.TotalScore),
            SealCodes = [.. Seals(call)],
            StartStoryCode = season?.StartStoryCode ?? "",
        };
    }

    static object Start(Call call)
    {
        Refusal.Unless(Season(call)?.IsChallenge(call.Now.DateTime) == true, "ミニゲームは開催期間外です。");
        var section = Section(call);
        section.RunID++;
        do section.Seed = BitConverter.ToUInt32(RandomNumberGenerator.GetBytes(4));
        while (section.Seed == 0);
        return new MiniGameStartDTO
        {
            Id = section.RunID,
            RandomSeed = section.Seed,
            BasePoint = DefineValue.MINI_GAME_BASE_SCORE,
        };
    }

    object Complete(Call call)
    {
        var section = Section(call);
        var signature = settings.MiniGame.Signature(Encoding.UTF8.GetString(call.Visit.Parameters.Body.Span), section.Seed, call.State.ID);
        var sent = call.Visit.Request.Headers["X-Requested-With"].ToString();
        var score = call.Long("score");
        var isSound =
            section.Seed != 0
            && call.Int("id") == section.RunID
            && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(sent))
            && score >= 0;
        if (!isSound)
            throw new Refusal("ミニゲームの結果を確認できませんでした。\nタイトル画面に戻ります。", status: AppStatus.MiniGameMismatch);

        section.Seed = 0;
        section.BestScore = Math.Max(section.BestScore, score);
        section.TotalScore += score;
        section.DailyScores[Day(call)] = Math.Max(section.DailyScores.GetValueOrDefault(Day(call)), score);
        return new MiniGameCompleteDTO { Score = score, BestScore = section.BestScore };
    }

    /// <summary>The season that runs or shows its results.</summary>
    static MiniGameMaster? Season(Call call) =>
        call.World.Rows<MiniGameMaster>().FirstOrDefault(season => season.IsAvailable(call.Now.DateTime));

    /// <summary>The season's ranking, or that of one day.</summary>
    internal static Rankings.Board Board(Call call, bool isDaily, string day)
    {
        var section = Section(call);
        if (!isDaily)
            return new(section.Season, BestTotal, section.TotalScore);
        day = day.Length > 0 ? day : Day(call);
        return new(section.Season + day, BestRun, section.DailyScores.GetValueOrDefault(day));
    }

    /// <summary>A later season begins from nothing; their codes hold their dates.</summary>
    static MiniGameSection Section(Call call)
    {
        var section = call.State.Get<MiniGameSection>();
        if (Season(call) is { } season && string.CompareOrdinal(season.Code, section.Season) > 0)
        {
            section.Season = season.Code;
            (section.BestScore, section.TotalScore) = (0, 0);
            section.DailyScores.Clear();
        }

        return section;
    }

    /// <summary>Heads of every kind, and enough of the three families that beat each other.</summary>
    static IEnumerable<string> Seals(Call call)
    {
        var seals = call.World.Rows<SealMaster>();
        return seals
            .Where(seal => seal.Category is Family.Angel or Family.Devil or Family.Amulet)
            .GroupBy(seal => seal.Category)
            .SelectMany(family => family.Take(SealsOfFamily))
            .Concat(seals.Where(seal => seal.IsHead).GroupBy(seal => seal.Kind).SelectMany(kind => kind.Take(2)))
            .Select(seal => seal.Code);
    }

    static string Day(Call call) => call.Now.GameDay().ToString("yyyyMMdd", CultureInfo.InvariantCulture);
}
