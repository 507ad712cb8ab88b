using Part = Tarvo.Data.Master.RegularContentsMaster.KIND;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>
/// A damage challenge is always on. Two opponents alternate week by week, so that last week's ranking can still be viewed. One fair is a
/// third challenge, and another has a fourth on its map; these have no ranking.
/// </summary>
sealed class DamageChallengeContent : IContent
{
    public const string DamageQuest = "quest_damage_0001";
    const string Category = "category_damage";

    /// <param name="Version">The word before the opponent's name on this occasion.</param>
    /// <param name="Livery">Of its logo.</param>
    sealed record Challenge(string Code, string Title, string About, int Enemy, string Version, string Land, string Livery, Days Days)
    {
        public string Quest => "quest_" + Code;
    }

    static readonly Challenge[] _weekly =
    [
        new(
            "damage_0001",
            "夜の館長に、一発",
            "「静粛に」。いいえ、今日だけは大きな音で。",
            32,
            "休館日の",
            "library night drum candles",
            "open-book indigo lemon brush",
            new(0, 7, 2)
        ),
        new(
            "damage_0002",
            "大番頭に、一発",
            "あいさつが終わるまで、何発でもどうぞ。",
            26,
            "店じまいの",
            "valley dusk drum lanterns",
            "candle wine paper askew",
            new(7, 14, 2)
        ),
    ];

    /// <summary>With the sign that leads to them on the fair's map; a fair without a map opens on the challenge itself.</summary>
    static readonly (string Fair, string Sign, Challenge Challenge)[] _ofFairs =
    [
        (
            Fairs.DrumContest,
            "",
            new(
                "damage_0003",
                "どどんと太鼓くらべ",
                "いい音がするほど、金庫の口がゆるむ。",
                30,
                "",
                Fairs.LandOf(Fairs.DrumContest),
                Fairs.All.First(static fair => fair.Code == Fairs.DrumContest).Livery,
                Fairs.DaysOf(Fairs.DrumContest)
            )
        ),
        (
            Fairs.LampNight,
            "霧笛ならし",
            new(
                "damage_0004",
                "霧笛をならせ",
                "灯りが見えないなら、音で知らせよう。",
                30,
                "霧笛がわりの",
                "cape night unlit",
                "bell indigo aqua leaning",
                Fairs.DaysOf(Fairs.LampNight)
            )
        ),
    ];

    /// <summary>The groups of the challenges that a fair has.</summary>
    public static IEnumerable<string> GroupsOf(string fair) => _ofFairs.Where(row => row.Fair == fair).Select(row => row.Challenge.Code);

    public static string LiveryOf(string questCode) =>
        _weekly.Concat(_ofFairs.Select(row => row.Challenge)).Single(challenge => challenge.Quest == questCode).Livery;

    public void Fill(Tables tables)
    {
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.Regular, "ダメチャレ", "思いきり打ちこめる相手が、今週も待っている。");
        foreach (var challenge in _weekly)
        {
            var ranking = challenge.Code + "_ranking";
            var points = AddChallenge(tables, challenge, Category);
            ContestRows.AddRanking(tables, ranking, ContentsRankingMaster.KIND.AccumulatedDamage, challenge.Quest, challenge.Days);
            RegularRows.Add(
                tables,
                challenge.Code,
                "ダメチャレ",
                RegularMaster.KIND.DamageChallenge,
                challenge.Days,
                (Part.Quest, challenge.Code),
                (Part.Ranking, ranking),
                (Part.ContentsPoint, points)
            );
        }

        foreach (var (fair, sign, challenge) in _ofFairs)
            AddToFair(tables, fair, sign, challenge);
    }

    static void AddToFair(Tables tables, string fair, string sign, Challenge challenge)
    {
        var category = sign.Length == 0 ? Fairs.CategoryOf(fair) : "category_" + challenge.Code;
        GroupRows.AddCategory(tables, category, QuestEnum.CATEGORY.Event, challenge.Title, "いまだけの腕だめし。");
        FairContent.AddContent(tables, fair, Place.Quest, challenge.Code, sign, sign.Length == 0 ? "" : Chapters.OpensContests);
        FairContent.AddContent(tables, fair, Place.ContentsPoint, AddChallenge(tables, challenge, category));
        // Clients find the waiting rewards of a fair by the subject of its points.
        FairContent.AddContent(tables, fair, Place.Default, challenge.Quest);
    }

    /// <returns>The code of its points.</returns>
    static string AddChallenge(Tables tables, Challenge challenge, string category)
    {
        var (code, title, about, enemy, version, land, _, days) = challenge;
        var enemyCode = version.Length > 0 ? MonsterContent.AddVersion(tables, enemy, code, version) : Codes.Enemy(enemy);
        GroupRows.AddGroup(tables, code, category, "ダメチャレ", title);
        ContestRows.AddQuest(
            tables,
            days,
            new(challenge.Quest, code, title, about, $"{enemy}", 30)
            {
                Type = QuestEnum.TYPE.DamageRanking,
                Land = land,
                EnemyOf = _ => enemyCode,
            }
        );
        ContestRows.AddPoints(
            tables,
            code + "_points",
            ContentsPointMaster.KIND.AccumulatedDamage,
            challenge.Quest,
            days,
            (5_000, (Codes.DamageCoin, 20)),
            (20_000, (Codes.DamageCoin, 50)),
            (50_000, (Codes.FreeGem, 100)),
            (100_000, (Codes.DamageCoin, 100)),
            (200_000, (Codes.GachaTicket, 2)),
            (350_000, (Codes.DamageCoin, 200)),
            (600_000, (Codes.GachaTicket, 5))
        );
        return code + "_points";
    }
}
