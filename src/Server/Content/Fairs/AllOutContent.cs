/*
 * Builds two battles from one recipe. Fill adds the category and the cost rule they share, then
 * describes each battle as a Battle record and hands it to AddBattle, which writes its settings,
 * quests, rankings and points. Afterwards Fill places the battle where players find it: on the
 * fair's screen, or in a regular content of its own. Both steps take the codes of the scores from
 * ScoresOf, so the entries match the rankings and points that were added.
 */
using Part = Tarvo.Data.Master.RegularContentsMaster.KIND;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>All-out battles: three parties against one enemy, at four difficulties. One belongs to a fair, one fills the gaps.</summary>
sealed class AllOutContent : IContent
{
    public const string AllOutBattle = "all_out_battle_0001";
    public const string RegularBattle = "all_out_battle_0002";

    /// <summary>The regular content that <see cref="RegularBattle"/> belongs to. Its pick-up must have the same code.</summary>
    public const string Regular = "regular_all_out";

    /// <summary>The place of the regular battle.</summary>
    public const string RegularLand = "snow dawn banners";

    /// <summary>
    /// The quest rule added in Fill and the hardest difficulty refer to each other through this
    /// code.
    /// </summary>
    const string CostRule = "rule_all_out_cost";
    const string Category = "category_all_out";

    /// <summary>
    /// From the second Monday of a four-week round to the fourth, so two weeks long. If the fair's
    /// days move, check that this still fills the gap.
    /// </summary>
    public static readonly Days RegularDays = (7, 21);

    /// <summary>
    /// The code is the stem for the group, setting, quests and scores, so it must differ between
    /// battles. Enemy is a number that gives both the figure shown and the only wave of each quest.
    /// </summary>
    sealed record Battle(string Code, string Name, string Land, int Enemy, Days Days)
    {
        /// <summary>How many special abilities can be swapped in one battle.</summary>
        public int Repicks { get; init; }

        /// <summary>0 for no limit. Then no challenge can be skipped.</summary>
        public int ChallengesPerDay { get; init; }

        /// <summary>Whether places for the best score bring prizes, and not only those for the sum of all scores.</summary>
        public bool PaysForBest { get; init; }

        /// <summary>Additional prizes for the best ten.</summary>
        public Prize[] Honours { get; init; } = [];
    }

    /// <summary>
    /// Easiest first: the position numbers the quests, and each is released by the one before it.
    /// An empty rule text means no rule.
    /// </summary>
    static readonly (string Name, double Level, int Multiplier, string Rules)[] _difficulties =
    [
        ("よいしょ級", 10, 1, ""),
        ("どっこい級", 25, 3, ""),
        ("どんとこい級", 40, 5, ""),
        ("てんてこまい級", 60, 8, CostRule),
    ];

    /// <summary>
    /// Pairs the ranking and the points of one score. The name ends their common code, as in
    /// all_out_battle_0001_best.
    /// </summary>
    static readonly (ContentsRankingMaster.KIND Ranking, ContentsPointMaster.KIND Points, string Name)[] _scores =
    [
        (ContentsRankingMaster.KIND.MaxScoreAllOutBattle, ContentsPointMaster.KIND.MaxScoreAllOutBattle, "best"),
        (ContentsRankingMaster.KIND.TotalScoreAllOutBattle, ContentsPointMaster.KIND.TotalScoreAllOutBattle, "total"),
    ];

    static readonly (int, Prize)[] _bestSteps =
    [
        (10_000, (Codes.FreeGem, 50)),
        (100_000, (Codes.GachaTicket, 1)),
        (500_000, (Codes.FreeGem, 150)),
        (1_200_000, (Codes.GoldLeaf, 2)),
        (2_000_000, (Codes.GachaTicket, 5)),
    ];

    /// <summary>
    /// AddPoints groups by points, so the two entries at 2,500,000 become one step with two prizes,
    /// and these eight entries make seven steps.
    /// </summary>
    static readonly (int, Prize)[] _totalSteps =
    [
        (50_000, (Codes.GachaTicket, 1)),
        (250_000, (Codes.UnitCoin, 5000)),
        (1_000_000, (Codes.ItemOf(Codes.Seal(25)), 1)),
        (2_500_000, (Codes.SkillNote, 30)),
        (2_500_000, (Codes.Whetstone, 30)),
        (5_000_000, (Codes.FreeGem, 300)),
        (10_000_000, (Codes.StaminaBread, 10)),
        (20_000_000, (Codes.GachaTicket, 10)),
    ];

    public void Fill(Tables tables)
    {
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.AllOutBattle, "大乱戦", "仲間みんなで、ひとつの大きな相手に。");

        tables.Add(
            new QuestRuleMaster
            {
                Code = CostRule,
                Kind = QuestEnum.RULE_KIND.TOTAL_COST_BELOW,
                KindAmount = 200,
                Description = "パーティの合計コストは200まで",
            }
        );

        // Land and days are taken from the fair, so the battle moves along with it.
        Battle rock = new(AllOutBattle, "どんとこい祭り", Fairs.LandOf(Fairs.AllOut), 38, Fairs.DaysOf(Fairs.AllOut))
        {
            Repicks = 3,
            ChallengesPerDay = 3,
            PaysForBest = true,
            Honours = [(Codes.ItemOf(HomeContent.TitleOf(9)), 1), (Codes.ItemOf(Codes.Seal(25)), 1)],
        };
        AddBattle(tables, rock);
        FairContent.AddContent(tables, Fairs.AllOut, Place.AllOutBattle, AllOutBattle);
        // One code can serve both entries, since a ranking and its points share it and the kind
        // tells them apart.
        foreach (var score in ScoresOf(rock))
        {
            FairContent.AddContent(tables, Fairs.AllOut, Place.Ranking, score);
            FairContent.AddContent(tables, Fairs.AllOut, Place.ContentsPoint, score);
        }

        // Sets none of the options, so abilities cannot be swapped, there is no daily limit, and
        // the ranking for the best score has no prizes.
        Battle dragon = new(RegularBattle, "ドドウの寝返り", RegularLand, 28, RegularDays);
        AddBattle(tables, dragon);
        // The list has five parts: the battle, then the ranking and points of the best score, then
        // those of the total.
        RegularRows.Add(
            tables,
            Regular,
            dragon.Name,
            RegularMaster.KIND.AllOutBattle,
            RegularDays,
            [
                (Part.AllOutBattle, RegularBattle),
                .. ScoresOf(dragon).SelectMany(score => new[] { (Part.Ranking, score), (Part.ContentsPoint, score) }),
            ]
        );
    }

    /// <summary>A score's ranking and its points have the same code.</summary>
    static IEnumerable<string> ScoresOf(Battle battle) => _scores.Select(score => $"{battle.Code}_{score.Name}");

    static void AddBattle(Tables tables, Battle battle)
    {
        var (group, setting) = (battle.Code + "_group", battle.Code + "_setting");
        // Only the swaps and the daily challenges differ between battles; the other figures hold
        // for both.
        tables.Add(
            new AllOutBattleSettingMaster
            {
                Code = setting,
                MaxBP = 9000,
                MaxHPGauge = 25_000,
                RepickCount = battle.Repicks,
                BPIncrement = 100,
                MaxTryCount = 3,
                DailyChallengeCount = battle.ChallengesPerDay,
            }
        );
        GroupRows.AddGroup(tables, group, Category, "大乱戦", battle.Name);
        tables.Add(
            new AllOutBattleMaster
            {
                Code = battle.Code,
                Name = battle.Name,
                AllOutBattleSettingCode = setting,
                FigureName = Codes.Enemy(battle.Enemy),
            }
        );
        foreach (var (index, (name, level, multiplier, rules)) in _difficulties.Index())
        {
            var quest = $"quest_{battle.Code}_{index + 1}";

            // Rankings show the description as the difficulty on which a score was made.
            ContestRows.AddQuest(
                tables,
                battle.Days,
                new(quest, group, name, name, $"{battle.Enemy}", level)
                {
                    Type = QuestEnum.TYPE.AllOutBattle,
                    Land = battle.Land,
                    ReleasedBy = index == 0 ? Chapters.OpensContests : $"quest_{battle.Code}_{index}",
                    Rules = rules,
                }
            );
            // Links the quest to the battle and carries the score multiplier, which rises from 1
            // to 8 with the difficulty.
            tables.Add(
                new AllOutBattleQuestMaster
                {
                    Code = $"{battle.Code}_{index + 1}",
                    AllOutBattleCode = battle.Code,
                    QuestCode = quest,
                    SortOrder = index + 1,
                    ScoreMultiplier = multiplier,
                }
            );
        }

        // ScoresOf goes through the same array in the same order, so each score meets its own
        // code.
        foreach (var (score, code) in _scores.Zip(ScoresOf(battle)))
        {
            var isTotal = score.Points == ContentsPointMaster.KIND.TotalScoreAllOutBattle;
            // The total always pays, the best score only if the battle says so. Honours go to the
            // total alone, and AddRanking gives them to the borders down to rank 10.
            if (isTotal || battle.PaysForBest)
                ContestRows.AddRanking(tables, code, score.Ranking, battle.Code, battle.Days, honours: isTotal ? battle.Honours : null);
            else
                ContestRows.AddRankingWithoutPrizes(tables, code, score.Ranking, battle.Code, battle.Days);
            // Points are added for both scores, even where the ranking has no prizes.
            ContestRows.AddPoints(tables, code, score.Points, battle.Code, battle.Days, isTotal ? _totalSteps : _bestSteps);
        }
    }
}
