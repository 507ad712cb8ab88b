/*
 * Fills the tables with a category of returning bosses, one group for each Grudge and three stages
 * of rising level in each group. Fill walks groups, stages and wave strings in nested loops and
 * hands each string to AddQuest, which writes the quest, ties it to its stage and returns its
 * code. That code goes back in as the quest that must come before the next one, so the order of
 * the loops is the order in which players advance.
 */
namespace Tarvo.Server.Content;

/// <summary>Bosses who come back stronger: chapters with three difficulties each, and a treasure at the end of every one.</summary>
sealed class GrudgeContent : IContent
{
    sealed record Grudge(string Title, string About, string Land, string[] Waves);

    /// <summary>
    /// The position of an entry makes its group, stage and quest codes, its number in the title and
    /// two more levels for each place. Add new ones at the end, or the codes of those behind
    /// change. Fill reads this list and not Grudges.All.
    /// </summary>
    static readonly Grudge[] _grudges =
    [
        new(
            "ザブンのおかわり",
            "「もう一枚だけ、なめさせて」。海の主が、また口を開けた。",
            "sea storm breaker",
            ["7 9 7 / 7 31", "9 37 9 / 9 21 9", "7 9 / 4"]
        ),
        new(
            "パラリの続編",
            "「続きが読みたい」。ないなら書こう、と竜は言った。",
            "woods dusk inkwell tome",
            ["17 8 17 / 5 5", "20 15 20 / 3 15 3", "8 20 / 16"]
        ),
        new(
            "ホウロの延滞者名簿",
            "名簿のいちばん上に、なぜかきみの名前がある。",
            "library starless tome clock",
            ["13 20 13 / 20", "34 36 34 / 36 23", "20 20 / 32"]
        ),
    ];

    static readonly (string Name, double Level)[] _stages = [("ふつう", 15), ("むずかしい", 35), ("とてもむずかしい", 58)];

    public void Fill(Tables tables)
    {
        const string category = "category_grudge";
        GroupRows.AddCategory(
            tables,
            category,
            QuestEnum.CATEGORY.BossRevival,
            "強敵、ふたたび",
            "貼りなおした星のにおいに、あの主たちが帰ってくる。",
            Chapters.OpensContests
        );
        foreach (var (index, grudge) in _grudges.Index())
        {
            var group = $"grudge_{index + 1:D4}";
            GroupRows.AddGroup(tables, group, category, $"その{index + 1}", grudge.Title, index + 1, Chapters.QuestCode(index + 1, 10));
            // The chain starts anew for each group. The first stage has no stage before it, but
            // its first quest waits for a quest from Chapters.
            var (stageBefore, questBefore) = ("", Chapters.QuestCode(index + 1, 10));
            foreach (var (order, (name, level)) in _stages.Index())
            {
                var stage = $"{group}_{order + 1}";
                tables.Add(
                    new QuestStageMaster
                    {
                        ID = tables.Next<QuestStageMaster>(),
                        Code = stage,
                        QuestGroupCode = group,
                        Title = name,
                        ReleaseQuestStageCode = stageBefore,
                        SortOrder = order,
                        BackGroundAssetName = $"stage_bg_{Codes.OfLand(grudge.Land)}_{order + 1}",
                    }
                );
                // The treasure grows with the difficulty: 100 gems and one ticket, then 200 and
                // two, then 300 and three.
                Prize[] treasure = [(Codes.FreeGem, 100 * (order + 1)), (Codes.GachaTicket, order + 1)];
                tables.Add(
                    treasure.Select(
                        (prize, number) =>
                            new QuestStageRewardMaster
                            {
                                ID = tables.Next<QuestStageRewardMaster>(),
                                Code = $"{stage}_r{number + 1}",
                                QuestStageCode = stage,
                                ItemCode = prize.Item,
                                ItemAmount = prize.Amount,
                            }
                    )
                );
                // questBefore runs on across stages, so the last quest of one difficulty releases
                // the first of the next.
                foreach (var (place, waves) in grudge.Waves.Index())
                    questBefore = AddQuest(tables, group, stage, grudge, place, waves, level + 2 * index, questBefore);
                stageBefore = stage;
            }
        }
    }

    static string AddQuest(Tables tables, string group, string stage, Grudge grudge, int place, string waves, double level, string before)
    {
        var code = $"quest_{stage}_{place + 1}";
        var isLast = place == grudge.Waves.Length - 1;
        // The quest's own level rises by two for each place, but the rewards use the level as
        // passed in, so they are equal within a stage. The cast comes before the division: level
        // 35 gives 1 + 35 / 15 = 3 boxes.
        QuestRows.Add(
            tables,
            new(code, group, isLast ? grudge.Title : $"{grudge.Title}　前夜{place + 1}", grudge.About, waves, level + 2 * place)
            {
                Type = QuestEnum.TYPE.BossRematch,
                Land = grudge.Land,
                Order = tables.Next<QuestMaster>(),
                ReleasedBy = before,
                StarGroup = QuestRows.NoStars,
                Cost = (Codes.Stamina, 12),
                MapObject = $"quest_{place + 1}",
                MapName = isLast ? "主" : $"前夜{place + 1}",
                SkipsPerDay = 3,
                FirstRewards = [(Codes.FreeGem, 50)],
                Rewards = [(Codes.PlayerExp, 100 + 8 * (int)level), (BoxContent.InkBox, 1 + (int)level / 15)],
            }
        );
        // The quest names only its group, so this row is what puts it into its stage.
        tables.Add(
            new QuestStageContentMaster
            {
                ID = tables.Next<QuestStageContentMaster>(),
                Code = code,
                QuestCode = code,
                QuestStageCode = stage,
            }
        );
        return code;
    }
}
