/*
 * Builds the master rows of the tournaments from a fixed list of rings. For each ring, Fill finds
 * the fair that hosts it, whose days, land and coin go into the rows, then adds the category and
 * group, the quests of the rounds, the boosts, and last the ranking, the points and their links to
 * the fair. The rows find each other by code: the ring's code names the tournament and also the
 * groups of its quest table and its boosts, so these must change together.
 */
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Tournaments: five teams in turn, which are stronger after each lap.</summary>
sealed class TournamentContent : IContent
{
    public const string Tournament = "tournament_0001";

    /// <param name="Place">The place of the fights, in a word.</param>
    /// <param name="PaysForRank">Whether its ranking brings prizes. If not, it is for the honour alone.</param>
    sealed record Ring(string Code, string Fair, string Place, bool PaysForRank, params (string Name, string About, string Waves)[] Rounds)
    {
        /// <summary>
        /// The group of the quests on the quest screen's side; the round table and the boosts use
        /// the bare ring code as their group instead.
        /// </summary>
        public string Group => Code + "_group";
    }

    /// <summary>
    /// Fair must be the code of a row in Fairs.All, and Waves must end in a whole number after its
    /// last space, since AddRounds parses that piece.
    /// </summary>
    static readonly Ring[] _rings =
    [
        new(
            Tournament,
            Fairs.Tournament,
            "道場",
            PaysForRank: true,
            ("先鋒　にじみ組", "「いざ、にじまん！」", "12 12 12"),
            ("次鋒　はさみ組", "「切っても切れない仲です」", "7 31 7"),
            ("中堅　ふくろう組", "「まず、試合の歴史から」", "8 20 32"),
            ("副将　金庫", "「負けたら、鍵をかけて泣く」", "18 30"),
            ("大将　どんとこい岩", "「よし、もっと来い」", "38")
        ),
        new(
            "tournament_0002",
            Fairs.BeachRing,
            "土俵",
            PaysForRank: false,
            ("序ノ口　しずく部屋", "「押されると、こぼれます」", "9 9 9"),
            ("前頭　よこあるき部屋", "「前には、出ない主義です」", "7 21 7"),
            ("小結　からかさ部屋", "「日よけなら、負けません」", "17 29 17"),
            ("大関　大番頭", "「取組の前に、一言だけ」", "14 26"),
            ("横綱　どんとこい岩", "「砂の上は、はじめてだ」", "38")
        ),
    ];

    public void Fill(Tables tables)
    {
        foreach (var ring in _rings)
        {
            // First throws if no fair has the code, so a mistyped one stops the building of the
            // world instead of quietly dropping a tournament.
            var fair = Fairs.All.First(row => row.Code == ring.Fair);
            AddTournament(tables, ring, fair);
            AddRounds(tables, ring, fair);
            AddBoosts(tables, ring);
            AddStakes(tables, ring, fair);
        }
    }

    static void AddTournament(Tables tables, Ring ring, Fairs.Fair fair)
    {
        var (days, category) = (fair.Days, Fairs.CategoryOf(fair.Code));
        // The title is what follows the last space of the fair's name, or the whole name if it has
        // none. The category's end is moved by Fairs.ShownFor, while the quests, ranking and
        // points keep the fair's own days.
        GroupRows.AddCategory(
            tables,
            category,
            QuestEnum.CATEGORY.Tournament,
            fair.Name.Split(' ')[^1],
            "どこまで勝ちぬけるかな。",
            "",
            days with
            {
                To = days.To + Fairs.ShownFor,
            }
        );
        GroupRows.AddGroup(tables, ring.Group, category, ring.Place, fair.Name);
        tables.Add(
            new TournamentMaster
            {
                Code = ring.Code,
                AssetName = ring.Code,
                TournamentQuestTableGroupCode = ring.Code,
                TournamentEnemyLevelBoostGroupCode = ring.Code,
            }
        );
    }

    static void AddRounds(Tables tables, Ring ring, Fairs.Fair fair)
    {
        // The index starts at 0, but codes and the Index column start at 1. The last number given
        // to the quest grows by 2 a round: 5, 7, 9, 11, 13.
        foreach (var (index, (name, about, waves)) in ring.Rounds.Index())
        {
            var code = $"quest_{ring.Code}_{index + 1}";
            ContestRows.AddQuest(
                tables,
                fair.Days,
                new(code, ring.Group, name, about, waves, 5 + 2 * index)
                {
                    Type = QuestEnum.TYPE.Tournament,
                    Land = fair.Land,
                    Rewards = [(Fairs.CoinOf(fair.Code), 30)],
                }
            );
            // SDName takes the last enemy of the waves: "18 30" gives enemy 30, and "7 31 7" gives
            // enemy 7, not the 31 in the middle.
            tables.Add(
                new TournamentQuestTableMaster
                {
                    Code = code,
                    GroupCode = ring.Code,
                    QuestCode = code,
                    Index = index + 1,
                    SDName =
                        $"enemy_sd_{Codes.Enemy(int.Parse(waves.Split(' ')[^1], System.Globalization.CultureInfo.InvariantCulture))}_Control",
                }
            );
        }
    }

    static void AddBoosts(Tables tables, Ring ring)
    {
        // Steps begin at levels 1, 6, 11 and so on up to 96. The first leaves the ratios at 1; the
        // last reaches 10.5 for HP and 7.65 for offense. The 5 equals the number of rounds in a
        // ring but is not taken from Rounds, so a ring of another length needs it changed.
        for (var step = 0; step < 20; step++)
            tables.Add(
                new TournamentEnemyLevelBoostMaster
                {
                    Code = Codes.Step(ring.Code, step + 1),
                    GroupCode = ring.Code,
                    FromLevel = 5 * step + 1,
                    HpBoostRatio = 1 + 0.5f * step,
                    OffenseBoostRatio = 1 + 0.35f * step,
                }
            );
    }

    static void AddStakes(Tables tables, Ring ring, Fairs.Fair fair)
    {
        FairContent.AddContent(tables, fair.Code, Place.Tournament, ring.Code);
        FairContent.AddContent(tables, fair.Code, Place.Buff, CharmContent.StatusOf(fair.Code));
        FairContent.AddContent(tables, fair.Code, Place.Mission, MissionPages.OfFair(fair.Code));
        // Both branches use the same ranking code, so the link to the fair below fits either way.
        if (ring.PaysForRank)
            ContestRows.AddRanking(tables, ring.Code + "_ranking", ContentsRankingMaster.KIND.Tournament, ring.Code, fair.Days);
        else
            ContestRows.AddRankingWithoutPrizes(
                tables,
                ring.Code + "_ranking",
                ContentsRankingMaster.KIND.Tournament,
                ring.Code,
                fair.Days
            );
        ContestRows.AddPoints(
            tables,
            ring.Code + "_points",
            ContentsPointMaster.KIND.Tournament,
            ring.Code,
            fair.Days,
            (1, (Fairs.CoinOf(fair.Code), 100)),
            (2, (Codes.Stamina, 60)),
            (3, (Codes.FreeGem, 50)),
            (5, (Codes.GachaTicket, 1)),
            (10, (Codes.FreeGem, 150)),
            (20, (Codes.StaminaBread, 5)),
            (40, (Codes.GachaTicket, 5))
        );
        FairContent.AddContent(tables, fair.Code, Place.Ranking, ring.Code + "_ranking");
        FairContent.AddContent(tables, fair.Code, Place.ContentsPoint, ring.Code + "_points");
    }
}
