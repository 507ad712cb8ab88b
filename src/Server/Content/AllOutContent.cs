/*
 * Fills the tables for two battles that share a category, a setting, the difficulties and the
 * kinds of score. Fill describes each as a Battle, lets AddBattle write its group, quests, ranking
 * and points, and then attaches the codes to a schedule: the first to a fair, the second to a
 * regular content. The rows find each other only by codes, which are derived from the battle's own
 * code, so AddBattle and the attaching calls must build them alike.
 */
using Part = Tarvo.Data.Master.RegularContentsMaster.KIND;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>All-out battles: three parties against one large enemy, at three difficulties. One is a fair's; the other fills the weeks between.</summary>
sealed class AllOutContent : IContent
{
    public const string AllOutBattle = "all_out_battle_0001";
    public const string RegularBattle = "all_out_battle_0002";

    /// <summary>The regular content that <see cref="RegularBattle"/> belongs to. Its pick-up has to have the same code.</summary>
    public const string Regular = "regular_all_out";
    const string Category = "category_all_out";
    const string Setting = "all_out_battle_setting";

    /// <summary>
    /// The battle's quests, rankings and points use these days, and so does the regular content
    /// that lists them, so they stay in step.
    /// </summary>
    public static readonly Days RegularDays = (7, 21);

    sealed record Battle(string Code, string Name, string About, int Enemy, Days Days);

    /// <summary>
    /// The position gives the sort order and the end of the codes. The third entry becomes
    /// quest_all_out_battle_0001_3 with level 55 and multiplier 8; inserting one before it would
    /// change its code.
    /// </summary>
    static readonly (string Name, double Level, int Multiplier)[] _difficulties =
    [
        ("よいしょ級", 10, 1),
        ("どっこい級", 30, 3),
        ("どんとこい級", 55, 8),
    ];

    /// <summary>
    /// Each entry pairs a ranking with the points for the same score. The name becomes the end of
    /// their common code, as in all_out_battle_0001_best.
    /// </summary>
    static readonly (ContentsRankingMaster.KIND Ranking, ContentsPointMaster.KIND Points, string Name)[] _scores =
    [
        (ContentsRankingMaster.KIND.MaxScoreAllOutBattle, ContentsPointMaster.KIND.MaxScoreAllOutBattle, "best"),
        (ContentsRankingMaster.KIND.TotalScoreAllOutBattle, ContentsPointMaster.KIND.TotalScoreAllOutBattle, "total"),
    ];

    public void Fill(Tables tables)
    {
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.AllOutBattle, "大乱戦", "仲間みんなで、ひとつの大きな相手に。");
        // Both battles point to this one row, so a change here affects the fair's and the regular
        // one alike.
        tables.Add(
            new AllOutBattleSettingMaster
            {
                Code = Setting,
                MaxBP = 3000,
                MaxHPGauge = 20_000,
                RepickCount = 3,
                BPIncrement = 100,
                MaxTryCount = 3,
                DailyChallengeCount = 3,
            }
        );

        Battle rock = new(
            AllOutBattle,
            "どんとこい祭り",
            "打っても打っても、岩は笑っている。千年ぶんの「もっと来い」。",
            38,
            Fairs.DaysOf(Fairs.AllOut)
        );
        AddBattle(tables, rock);
        FairContent.AddContent(tables, Fairs.AllOut, Place.AllOutBattle, AllOutBattle);
        // Each score is attached twice under one code, as a ranking and as points. The Place tells
        // the two apart.
        foreach (var score in ScoresOf(rock))
        {
            FairContent.AddContent(tables, Fairs.AllOut, Place.Ranking, score);
            FairContent.AddContent(tables, Fairs.AllOut, Place.ContentsPoint, score);
        }

        Battle dragon = new(RegularBattle, "ドドウの寝返り", "寝返りひとつで、なだれになる。みんなで押しもどそう。", 28, RegularDays);
        AddBattle(tables, dragon);
        // This list has to name whatever AddBattle made for the scores: the battle itself, then a
        // ranking and points for each of two scores, five parts in all.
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

    /// <summary>
    /// The enemy's number is used twice, for the figure by way of Codes.Enemy and as plain text in
    /// each quest, so the figure and the quests stay with the same enemy.
    /// </summary>
    static void AddBattle(Tables tables, Battle battle)
    {
        var group = battle.Code + "_group";
        GroupRows.AddGroup(tables, group, Category, "大乱戦", battle.Name);
        tables.Add(
            new AllOutBattleMaster
            {
                Code = battle.Code,
                Name = battle.Name,
                AllOutBattleSettingCode = Setting,
                FigureName = Codes.Enemy(battle.Enemy),
            }
        );
        foreach (var (index, (name, level, multiplier)) in _difficulties.Index())
        {
            // The quest's code is needed for the quest itself and for the AllOutBattleQuestMaster
            // row, which ties it to the battle and adds the multiplier.
            var quest = $"quest_{battle.Code}_{index + 1}";
            ContestRows.AddQuest(
                tables,
                quest,
                group,
                name,
                battle.About,
                $"{battle.Enemy}",
                level,
                QuestEnum.TYPE.AllOutBattle,
                battle.Days
            );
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

        // ScoresOf goes through _scores in order, so Zip joins each score to its own code.
        foreach (var (score, code) in _scores.Zip(ScoresOf(battle)))
        {
            ContestRows.AddRanking(tables, code, score.Ranking, battle.Code, battle.Days);
            // The best and the total score of both battles get these same four steps, from 10,000
            // up to 2,000,000.
            ContestRows.AddPoints(
                tables,
                code,
                score.Points,
                battle.Code,
                battle.Days,
                (10_000, (Codes.FreeGem, 50)),
                (100_000, (Codes.GachaTicket, 1)),
                (500_000, (Codes.FreeGem, 150)),
                (2_000_000, (Codes.GachaTicket, 5))
            );
        }
    }
}
