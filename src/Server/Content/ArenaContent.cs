/*
 * Fills the tables for two contests held during fairs and one that has its own place in the week,
 * then adds two rankings tied to no contest. Fill calls one method per contest; each writes a
 * category and a group, passes its quests through AddContest, and adds rankings and point rewards
 * with ContestRows. Rows refer to one another by code strings alone, so a code must be spelled
 * alike wherever it is named. The fair contests take their days from Fairs and are entered in the
 * fair's contents, while the damage challenge sets its own days and lists its parts in Regular
 * rows.
 */
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Contests of strength: an all-out battle, a tournament, and a rock that lets itself be hit.</summary>
sealed class ArenaContent : IContent
{
    /// <summary>
    /// The stem of other codes too: quest_all_out_battle_0001_1 and all_out_battle_0001_best are
    /// built from it, so a change here renames those rows as well.
    /// </summary>
    public const string AllOutBattle = "all_out_battle_0001";
    public const string Tournament = "tournament_0001";
    /// <summary>
    /// Names the quest alone. The group around it and its Regular rows go by damage_0001, while the
    /// ranking and the points of the challenge are aimed at this code.
    /// </summary>
    public const string DamageQuest = "quest_damage_0001";

    public void Fill(Tables tables)
    {
        AddAllOutBattle(tables);
        AddTournament(tables);
        AddDamageChallenge(tables);
        // An empty target and null days: total power and the collection book are ranked outside
        // any contest, so these two get a firstPrize here and no point rows.
        ContestRows.AddRanking(tables, "ranking_power", ContentsRankingMaster.KIND.TotalPower, "", null, firstPrize: 500);
        ContestRows.AddRanking(tables, "ranking_collection", ContentsRankingMaster.KIND.CollectionBook, "", null, firstPrize: 500);
    }

    static void AddAllOutBattle(Tables tables)
    {
        (string Name, double Level, int Multiplier)[] difficulties =
        [
            ("よいしょ級", 10, 1),
            ("どっこい級", 30, 3),
            ("どんとこい級", 55, 8),
        ];
        const string group = "all_out_battle_group";
        // The quests, both rankings and both lists of points share these days, so a change to the
        // fair's days moves them all together.
        var days = DaysOf(Fairs.AllOut);
        GroupRows.AddCategory(
            tables,
            "category_all_out",
            QuestEnum.CATEGORY.AllOutBattle,
            "大乱戦",
            "仲間みんなで、ひとつの大きな相手に。"
        );
        GroupRows.AddGroup(tables, group, "category_all_out", "大乱戦", "どんとこい祭り");
        tables.Add(
            new AllOutBattleSettingMaster
            {
                Code = "all_out_battle_setting",
                MaxBP = 3000,
                MaxHPGauge = 20_000,
                RepickCount = 3,
                BPIncrement = 100,
                MaxTryCount = 3,
                DailyChallengeCount = 3,
            }
        );
        tables.Add(
            new AllOutBattleMaster
            {
                Code = AllOutBattle,
                Name = "どんとこい祭り",
                AllOutBattleSettingCode = "all_out_battle_setting",
                FigureName = Codes.Enemy(38),
            }
        );
        foreach (var (index, (name, level, multiplier)) in difficulties.Index())
        {
            var code = $"quest_{AllOutBattle}_{index + 1}";
            AddContest(
                tables,
                code,
                group,
                name,
                "打っても打っても、岩は笑っている。千年ぶんの「もっと来い」。",
                "38",
                level,
                QuestEnum.TYPE.AllOutBattle,
                days
            );
            // The quest's code begins with quest_ and this row's does not: the second difficulty
            // has quest_all_out_battle_0001_2 there and all_out_battle_0001_2 here, joined by
            // QuestCode. Its level, 30, went to the quest; its multiplier, 3, is kept only in this
            // row.
            tables.Add(
                new AllOutBattleQuestMaster
                {
                    Code = $"{AllOutBattle}_{index + 1}",
                    AllOutBattleCode = AllOutBattle,
                    QuestCode = code,
                    SortOrder = index + 1,
                    ScoreMultiplier = multiplier,
                }
            );
        }

        FairContent.AddContent(tables, Fairs.AllOut, Place.AllOutBattle, AllOutBattle);
        foreach (
            var (kind, pointKind, name) in new[]
            {
                (ContentsRankingMaster.KIND.MaxScoreAllOutBattle, ContentsPointMaster.KIND.MaxScoreAllOutBattle, "best"),
                (ContentsRankingMaster.KIND.TotalScoreAllOutBattle, ContentsPointMaster.KIND.TotalScoreAllOutBattle, "total"),
            }
        )
        {
            // One code, such as all_out_battle_0001_best, names the ranking, the points and two
            // entries in the fair's contents. The Place given with each entry tells which of the
            // two is meant.
            var code = $"{AllOutBattle}_{name}";
            ContestRows.AddRanking(tables, code, kind, AllOutBattle, days);
            // Each pair is a score and what it earns. Best and total score use the same four
            // steps, so a player's total can pass a step that no single battle reached.
            ContestRows.AddPoints(
                tables,
                code,
                pointKind,
                AllOutBattle,
                days,
                (10_000, (Codes.FreeGem, 50)),
                (100_000, (Codes.GachaTicket, 1)),
                (500_000, (Codes.FreeGem, 150)),
                (2_000_000, (Codes.GachaTicket, 5))
            );
            FairContent.AddContent(tables, Fairs.AllOut, Place.Ranking, code);
            FairContent.AddContent(tables, Fairs.AllOut, Place.ContentsPoint, code);
        }
    }

    static void AddTournament(Tables tables)
    {
        (string Name, string About, string Waves)[] rounds =
        [
            ("先鋒　にじみ組", "「いざ、にじまん！」", "12 12 12"),
            ("次鋒　はさみ組", "「切っても切れない仲です」", "7 31 7"),
            ("中堅　ふくろう組", "「まず、試合の歴史から」", "8 20 32"),
            ("副将　金庫", "「負けたら、鍵をかけて泣く」", "18 30"),
            ("大将　どんとこい岩", "「よし、もっと来い」", "38"),
        ];
        const string group = "tournament_group";
        var days = DaysOf(Fairs.Tournament);
        GroupRows.AddCategory(tables, "category_tournament", QuestEnum.CATEGORY.Tournament, "勝ちぬき道場", "どこまで勝ちぬけるかな。");
        GroupRows.AddGroup(tables, group, "category_tournament", "道場", "ひよこ騎士団 勝ちぬき道場");
        // The tournament's code is also the group code of its rounds and of its enemy boosts. The
        // rows added below must carry it as GroupCode, or these two references would lead to empty
        // groups.
        tables.Add(
            new TournamentMaster
            {
                Code = Tournament,
                AssetName = Tournament,
                TournamentQuestTableGroupCode = Tournament,
                TournamentEnemyLevelBoostGroupCode = Tournament,
            }
        );
        foreach (var (index, (name, about, waves)) in rounds.Index())
        {
            var code = $"quest_{Tournament}_{index + 1}";
            // Levels rise by two from round to round: 5, 7, 9, 11 and 13.
            AddContest(tables, code, group, name, about, waves, 5 + 2 * index, QuestEnum.TYPE.Tournament, days);
            // SDName comes from the last number in the round's enemy text: "18 30" gives 30, and
            // so enemy_sd_enemy_0030_Control. The text has to end in a number with no space after
            // it, because int.Parse throws on anything else.
            tables.Add(
                new TournamentQuestTableMaster
                {
                    Code = code,
                    GroupCode = Tournament,
                    QuestCode = code,
                    Index = index + 1,
                    SDName =
                        $"enemy_sd_{Codes.Enemy(int.Parse(waves.Split(' ')[^1], System.Globalization.CultureInfo.InvariantCulture))}_Control",
                }
            );
        }

        // Twenty bands of five levels, starting at 1, 6, 11 and so on up to 96. The first has
        // ratios of 1 and changes nothing; the last, step 19, has 10.5 for HP and 7.65 for
        // offense.
        for (var step = 0; step < 20; step++)
            tables.Add(
                new TournamentEnemyLevelBoostMaster
                {
                    Code = Codes.Step(Tournament, step + 1),
                    GroupCode = Tournament,
                    FromLevel = 5 * step + 1,
                    HpBoostRatio = 1 + 0.5f * step,
                    OffenseBoostRatio = 1 + 0.35f * step,
                }
            );
        FairContent.AddContent(tables, Fairs.Tournament, Place.Tournament, Tournament);
        ContestRows.AddRanking(tables, Tournament + "_ranking", ContentsRankingMaster.KIND.Tournament, Tournament, days);
        ContestRows.AddPoints(
            tables,
            Tournament + "_points",
            ContentsPointMaster.KIND.Tournament,
            Tournament,
            days,
            (3, (Codes.FreeGem, 50)),
            (5, (Codes.GachaTicket, 1)),
            (10, (Codes.FreeGem, 150)),
            (20, (Codes.StaminaBread, 5)),
            (40, (Codes.GachaTicket, 5))
        );
        FairContent.AddContent(tables, Fairs.Tournament, Place.Ranking, Tournament + "_ranking");
        FairContent.AddContent(tables, Fairs.Tournament, Place.ContentsPoint, Tournament + "_points");
    }

    /// <summary>Always on: a week of hitting, the last day of it for looking at the results.</summary>
    static void AddDamageChallenge(Tables tables)
    {
        const string code = "damage_0001";
        // Bounds the quest, the ranking and the points. The RegularMaster row and its sections
        // below spell out their days themselves, so a change here has to be repeated there.
        Days days = new(0, 6, 1);
        GroupRows.AddCategory(
            tables,
            "category_damage",
            QuestEnum.CATEGORY.Regular,
            "ダメチャレ",
            "思いきり打ちこめる相手が、今週も待っている。"
        );
        GroupRows.AddGroup(tables, code, "category_damage", "ダメチャレ", "夜の館長に、一発");
        AddContest(
            tables,
            DamageQuest,
            code,
            "夜の館長に、一発",
            "「静粛に」。いいえ、今日だけは大きな音で。",
            "32",
            30,
            QuestEnum.TYPE.DamageRanking,
            days
        );
        tables.Add(
            new RegularMaster
            {
                Code = code,
                Name = "ダメチャレ",
                Priority = 1,
                AssetName = code,
                AggregateAt = tables.Day(6),
                AccessEndAt = tables.Day(7),
                Kind = RegularMaster.KIND.DamageChallenge,
            }
        );
        // The sections meet at day 6, which is also AggregateAt, and the second ends at day 7 with
        // AccessEndAt. These numbers have to move together, or results would be shown before they
        // are counted or after access has ended.
        foreach (var (kind, from, to) in new[] { (RegularSectionMaster.KIND.Challenge, 0, 6), (RegularSectionMaster.KIND.Display, 6, 7) })
            tables.Add(
                new RegularSectionMaster
                {
                    Code = $"{code}_{kind}".ToLowerInvariant(),
                    RegularCode = code,
                    Kind = (int)kind,
                    TopAssetName = code,
                    BGMAssetName = "bgm_boss",
                    BeginningAt = tables.Day(from),
                    EndAt = tables.Day(to),
                    TipsCount = 1,
                }
            );
        ContestRows.AddRanking(tables, code + "_ranking", ContentsRankingMaster.KIND.AccumulatedDamage, DamageQuest, days);
        ContestRows.AddPoints(
            tables,
            code + "_points",
            ContentsPointMaster.KIND.AccumulatedDamage,
            DamageQuest,
            days,
            (10_000, (Codes.DamageCoin, 20)),
            (50_000, (Codes.DamageCoin, 50)),
            (200_000, (Codes.FreeGem, 100)),
            (1_000_000, (Codes.DamageCoin, 200)),
            (5_000_000, (Codes.GachaTicket, 5))
        );
        (RegularContentsMaster.KIND Kind, string Code)[] contents =
        [
            (RegularContentsMaster.KIND.Quest, code),
            (RegularContentsMaster.KIND.Ranking, code + "_ranking"),
            (RegularContentsMaster.KIND.ContentsPoint, code + "_points"),
        ];
        // KindCode leads to a different table for each kind: Quest names the group damage_0001 and
        // not the quest in it, while the other two repeat the codes given to ContestRows above.
        tables.Add(
            contents.Select(content => new RegularContentsMaster
            {
                Code = $"{code}_{content.Kind}".ToLowerInvariant(),
                RegularCode = code,
                Kind = (int)content.Kind,
                KindCode = content.Code,
            })
        );
    }

    /// <summary>
    /// First throws when no fair has the code, so a misspelled fair stops the filling instead of
    /// leaving a contest without days.
    /// </summary>
    static Days DaysOf(string fair) => Fairs.All.First(row => row.Code == fair).Days;

    /// <summary>
    /// Holds what the contests have in common: no stamina, no stars, no skips, one condition for
    /// opening, and the same rewards at every level. Order is asked of tables while the argument is
    /// built, before this quest's own row is added.
    /// </summary>
    static void AddContest(
        Tables tables,
        string code,
        string group,
        string title,
        string about,
        string waves,
        double level,
        QuestEnum.TYPE type,
        Days days
    ) =>
        QuestRows.Add(
            tables,
            new(code, group, title, about, waves, level)
            {
                Type = type,
                Land = "ember",
                Order = tables.Next<QuestMaster>(),
                ReleasedBy = Chapters.OpensContests,
                StarGroup = QuestRows.NoStars,
                Cost = (Codes.Stamina, 0),
                SkipsPerDay = 0,
                Begin = tables.From(days),
                End = tables.To(days),
                Rewards = [(Codes.PlayerExp, 50), (Codes.UnitCoin, 500)],
            }
        );
}
