using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>The all-out battle: three parties against one large enemy, at three difficulties.</summary>
sealed class AllOutContent : IContent
{
    public const string AllOutBattle = "all_out_battle_0001";

    public void Fill(Tables tables)
    {
        (string Name, double Level, int Multiplier)[] difficulties =
        [
            ("よいしょ級", 10, 1),
            ("どっこい級", 30, 3),
            ("どんとこい級", 55, 8),
        ];
        const string group = "all_out_battle_group";
        var days = Fairs.DaysOf(Fairs.AllOut);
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
            ContestRows.AddQuest(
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
            var code = $"{AllOutBattle}_{name}";
            ContestRows.AddRanking(tables, code, kind, AllOutBattle, days);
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
}
