/*
 * Turns the list in Grudges into categories, groups, stages, quests, treasure and party rules.
 * Fill makes the categories first, then for each boss a group, its story and, if it has terms, its
 * rule; AddStage then runs once per difficulty and calls AddQuest once per wave entry. Codes grow
 * from the boss's place in the list: grudge_0001, its stage grudge_0001_1, that stage's quest
 * quest_grudge_0001_1_1. The same place decides the chapter that opens the boss, so the list must
 * keep the chapters' order.
 */
using static Tarvo.Server.Content.Grudges;

namespace Tarvo.Server.Content;

/// <summary>
/// Bosses that come back stronger: chapters with three difficulties each. The quests of a difficulty can be fought in any order, and its
/// treasure opens the next.
/// </summary>
sealed class GrudgeContent : IContent
{
    /// <summary>
    /// The first three bosses fall into the first category, the next three into the second. A
    /// seventh would need a third entry in _categories, or the lookup in Fill goes out of range.
    /// </summary>
    const int ChaptersPerCategory = 3;

    static readonly (string Code, string Title, string About)[] _categories =
    [
        ("category_grudge", "強敵、ふたたび", "貼り直した星のにおいに、あの主たちが帰ってくる。"),
        ("category_grudge_more", "強敵、まだまだ", "雪の奥と夜の底からも、うわさを聞いて主がくる。"),
    ];

    /// <summary>
    /// From easiest to hardest; the last entry is the one with the boss's terms and the sticker.
    /// The level is that of the first boss's first quest: each later boss adds 2, and so does each
    /// further quest in a stage.
    /// </summary>
    static readonly (string Name, double Level)[] _stages = [("ふつう", 15), ("難しい", 35), ("とても難しい", 58)];
    /// <summary>
    /// Matches Waves by index, with the boss last, so a boss can't have more wave entries than
    /// there are names here.
    /// </summary>
    static readonly string[] _places = ["右腕", "左腕", "主"];

    /// <summary>
    /// Five bosses with three quests each, in three difficulties, make 45.
    /// </summary>
    public static int QuestCount => All.Sum(static grudge => grudge.Waves.Length) * _stages.Length;

    /// <summary>A boss comes back once the player has beaten it in the story.</summary>
    public static string OpenedBy(int index) => Chapters.QuestCode(index + 1, 10);

    public void Fill(Tables tables)
    {
        // A category opens with its first boss: the second has index 1, so it opens by
        // OpenedBy(3), the tenth quest of chapter 4.
        foreach (var (index, (code, title, about)) in _categories.Index())
            GroupRows.AddCategory(tables, code, QuestEnum.CATEGORY.BossRevival, title, about, OpenedBy(index * ChaptersPerCategory));
        foreach (var (index, grudge) in All.Index())
        {
            var group = GroupOf(index);
            GroupRows.AddGroup(
                tables,
                group,
                _categories[index / ChaptersPerCategory].Code,
                "EXボス",
                grudge.Title,
                index + 1,
                // The first opens with the screen. Its own lock would take its opener off the map a quest before the chapter's end.
                index == 0
                    ? ""
                    : OpenedBy(index),
                GroupRows.Shelved
            );
            TaleContent.Add(
                tables,
                "story_" + group,
                TaleContent.EventShelf,
                grudge.Title,
                grudge.Script,
                StoryEnum.CONDITION_KIND.EXBossQuest,
                group
            );
            // A boss without terms gets no rule row, and AddQuest then leaves Rules empty.
            // KindCode is filled only if the terms name a hero.
            if (grudge.Terms is { } terms)
                tables.Add(
                    new QuestRuleMaster
                    {
                        Code = RuleOf(group),
                        Kind = terms.Kind,
                        KindCode = terms.Hero > 0 ? Codes.Unit(terms.Hero) : "",
                        KindValue = terms.Value,
                        KindAmount = terms.Amount,
                        Description = terms.Words,
                    }
                );
            for (var order = 0; order < _stages.Length; order++)
                AddStage(tables, index, order);
        }
    }

    static string GroupOf(int index) => $"grudge_{index + 1:D4}";

    static string RuleOf(string group) => "rule_" + group;

    static void AddStage(Tables tables, int index, int order)
    {
        var (group, grudge) = (GroupOf(index), All[index]);
        var stage = $"{group}_{order + 1}";
        // The first stage has no lock. After that each waits for the one before, so stage 3 waits
        // for stage 2; with OpensAll, stages 2 and 3 both wait for stage 1.
        tables.Add(
            new QuestStageMaster
            {
                ID = tables.Next<QuestStageMaster>(),
                Code = stage,
                QuestGroupCode = group,
                Title = _stages[order].Name,
                ReleaseQuestStageCode = order == 0 ? "" : $"{group}_{(grudge.OpensAll ? 1 : order)}",
                SortOrder = order,
                BackGroundAssetName = $"stage_bg_{Codes.OfLand(grudge.Land)}_{order + 1}",
            }
        );
        // 100, 200 and 300 gems with 1, 2 and 3 tickets, by difficulty.
        List<Prize> treasure = [(Codes.FreeGem, 100 * (order + 1)), (Codes.GachaTicket, order + 1)];
        // The hardest stage adds a sticker, 13 places further for each boss: 11, 24, 37, 50, 63.
        if (order == _stages.Length - 1)
            treasure.Add((Stickers.PrizeAt(11 + 13 * index), 1));
        foreach (var (number, prize) in treasure.Index())
            tables.Add(
                new QuestStageRewardMaster
                {
                    ID = tables.Next<QuestStageRewardMaster>(),
                    Code = $"{stage}_r{number + 1}",
                    QuestStageCode = stage,
                    ItemCode = prize.Item,
                    ItemAmount = prize.Amount,
                }
            );
        // The second boss's hardest stage starts at 58 + 2 = 60, and its quests have levels 60, 62
        // and 64.
        for (var place = 0; place < grudge.Waves.Length; place++)
            AddQuest(tables, index, stage, place, _stages[order].Level + 2 * index, isHardest: order == _stages.Length - 1);
    }

    static void AddQuest(Tables tables, int index, string stage, int place, double level, bool isHardest)
    {
        var (code, grudge) = ($"quest_{stage}_{place + 1}", All[index]);
        var isBoss = place == grudge.Waves.Length - 1;
        var title = isBoss ? grudge.Role : $"{grudge.Role}の{_places[place]}";
        // The boss's helpers fight any party, as often as the player likes.
        var hasTerms = isHardest && isBoss && grudge.Terms != null;
        // Only a boss without terms can be beaten just once, and then it can't be skipped either.
        // With terms it has three tries a day instead.
        var isOnce = isHardest && isBoss && !hasTerms;
        // The rewards use the stage's level without the 2 per place, so the quests of a stage pay
        // the same. Level 60 gives 100 + 480 = 580 experience and 1 + 60 / 15 = 5 boxes; the
        // division drops the remainder.
        QuestRows.Add(
            tables,
            new(code, GroupOf(index), title, grudge.About, grudge.Waves[place], level + 2 * place)
            {
                Type = QuestEnum.TYPE.BossRematch,
                Land = grudge.Land,
                Order = tables.Next<QuestMaster>(),
                ReleasedBy = OpenedBy(index),
                StarGroup = QuestRows.NoStars,
                Cost = (Codes.Stamina, 12),
                MapObject = $"quest_{place + 1}",
                MapName = _places[place],
                Rules = hasTerms ? RuleOf(GroupOf(index)) : "",
                TriesPerDay = hasTerms ? 3 : 0,
                IsOnce = isOnce,
                SkipsPerDay = isOnce ? 0 : 3,
                FirstRewards = [(Codes.FreeGem, 50)],
                Rewards = [(Codes.PlayerExp, 100 + 8 * (int)level), (BoxContent.InkBox, 1 + (int)level / 15)],
            }
        );
        // Ties the quest to its stage. One quest has one such row, so it can share the quest's
        // code.
        tables.Add(
            new QuestStageContentMaster
            {
                ID = tables.Next<QuestStageContentMaster>(),
                Code = code,
                QuestCode = code,
                QuestStageCode = stage,
            }
        );
    }
}
