/*
 * Turns the story in Chapters.All into table rows. Fill writes the category and the one set of
 * stars that all these quests share, then goes through the chapters in order; AddQuest writes a
 * quest with its enemy groups and stamina cost, and AddRewards adds what it pays. The code of the
 * latest quest is handed from call to call, across chapters too, and this makes the chain in which
 * each quest releases the next. Chapters and quests must therefore be visited in story order.
 */
namespace Tarvo.Server.Content;

/// <summary>Makes the tables of the main story: category, chapters, quests with their enemies, costs, drops and stars.</summary>
sealed class ChapterContent : IContent
{
    public const string CategoryCode = "category_main";

    public void Fill(Tables tables)
    {
        tables.Add(
            new QuestCategoryMaster
            {
                ID = 1,
                Code = CategoryCode,
                Category = QuestEnum.CATEGORY.Main,
                Title = "メインクエスト",
                Description = "紙の島々をめぐる、長い物語。",
                AssetName = "main",
            }
        );
        AddStars(tables);
        // Holds the quest that must be won before whatever is added next. The second chapter's
        // group and its first quest would both get the last quest of the first chapter.
        var last = "";
        foreach (var (index, chapter) in Chapters.All.Index())
        {
            var number = index + 1;
            tables.Add(
                new QuestGroupMaster
                {
                    ID = number,
                    Code = Chapters.GroupCode(number),
                    CategoryCode = CategoryCode,
                    ChapterTitle = chapter.Title,
                    Title = chapter.Subtitle,
                    SortOrder = number,
                    ReleaseQuestCode = last,
                    NextQuestGroupCode = number < Chapters.All.Count ? Chapters.GroupCode(number + 1) : "",
                    AssetName = Chapters.GroupCode(number),
                    MapAssetName = "map_" + Chapters.GroupCode(number),
                    MapBgmName = "bgm_016",
                }
            );
            foreach (var (place, quest) in chapter.Quests.Index())
                last = AddQuest(tables, chapter, number, place + 1, quest, last);
            // Three steps for each chapter, worth 50, 100 and 150 gems, 300 in all. The reward row
            // finds its step by the shared code, such as chapter_0001_001.
            for (var progress = 1; progress <= 3; progress++)
            {
                var step = Codes.Step(Chapters.GroupCode(number), progress);
                tables.Add(
                    new QuestGroupAchievementMaster
                    {
                        Code = step,
                        QuestGroupCode = Chapters.GroupCode(number),
                        Progress = progress,
                    }
                );
                tables.Add(
                    new QuestGroupAchievementRewardMaster
                    {
                        QuestGroupAchievementCode = step,
                        ItemCode = Codes.FreeGem,
                        ItemAmount = 50 * progress,
                    }
                );
            }
        }
    }

    /// <summary>
    /// Writes one quest and returns its code, which the caller passes as "before" to the next call.
    /// </summary>
    static string AddQuest(Tables tables, Chapters.Chapter chapter, int number, int place, Chapters.Quest quest, string before)
    {
        var code = Chapters.QuestCode(number, place);
        // Only the last wave decides, so a boss in an earlier wave would leave the quest a normal
        // one. Enemy numbers begin at 1, hence the subtraction; a quest without waves throws here.
        var isBoss = quest.Waves[^1].Any(enemy => Monsters.All[enemy - 1].Boss);
        var groups = quest.Waves.Select((_, wave) => $"{code}_wave{wave + 1}").ToList();
        foreach (var (group, enemies) in groups.Zip(quest.Waves))
        {
            tables.Add(new EnemyGroupMaster { Code = group });
            // The position is part of the code because an enemy may appear twice in a wave: [1, 1]
            // in the first quest gives quest_01_0001_wave1_0 and quest_01_0001_wave1_1.
            tables.Add(
                enemies.Select(
                    (enemy, position) =>
                        new EnemyGroupMemberMaster
                        {
                            Code = $"{group}_{position}",
                            EnemyGroupCode = group,
                            EnemyUnitCode = Codes.Enemy(enemy),
                            PositionIndex = position,
                        }
                )
            );
        }

        // Quest 5 of chapter 1 gets ID 105. A chapter has to stay below 101 quests, as place 101
        // would give 201, the ID of quest 2-1. EnemyGroupCodesText lists the groups in the order
        // of the waves.
        tables.Add(
            new QuestMaster
            {
                ID = 100 * number + place,
                Code = code,
                Title = quest.Title,
                Description = quest.About,
                QuestType = QuestEnum.TYPE.Main,
                EnemyType = isBoss ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal,
                SortOrder = place,
                SkippableCount = 10,
                RecommendedPower = 1500 * quest.Level,
                MapObjectName = $"quest_{place}",
                MapDisplayName = $"{number}-{place}",
                QuestGroupCode = Chapters.GroupCode(number),
                MissionGroupCode = "stars_main",
                ReleaseQuestCode = before,
                BgAssetName = $"battle_bg_{chapter.Land}",
                BgmName = isBoss ? "bgm_boss" : "bgm_battle",
                ThumbnailAssetName = $"quest_thumbnail_{chapter.Land}",
                EnemyGroupCodesText = string.Join(',', groups),
            }
        );
        // The price depends on the chapter alone: 6 stamina for each quest of the first, one more
        // in each chapter after it.
        tables.Add(
            new QuestRequiredItemMaster
            {
                ID = 100 * number + place,
                Code = code,
                QuestCode = code,
                ItemCode = Codes.Stamina,
                ItemAmount = 5 + number,
            }
        );
        AddRewards(tables, code, quest.Level);
        return code;
    }

    /// <summary>
    /// Coins and experience grow with the level: level 1 pays 25 PlayerExp and 100 UnitCoin, level
    /// 5 pays 45 and 180. Gems and the ticket are marked for the first win only. Row codes come
    /// from the place in the list, so a new entry in the middle renames those after it.
    /// </summary>
    static void AddRewards(Tables tables, string quest, int level)
    {
        (string Item, int Amount, bool FirstOnly)[] rewards =
        [
            (Codes.FreeGem, 30, true),
            (Codes.GachaTicket, 1, true),
            (Codes.PlayerExp, 20 + 5 * level, false),
            (Codes.UnitCoin, 80 + 20 * level, false),
        ];
        foreach (var (index, reward) in rewards.Index())
            tables.Add(
                new QuestClearRewardMaster
                {
                    Code = $"{quest}_r{index + 1}",
                    QuestCode = quest,
                    ItemCode = reward.Item,
                    ItemAmount = reward.Amount,
                    FirstOnlyFlag = reward.FirstOnly,
                }
            );
        (string Item, int Amount)[] drops = [(Codes.SealCoin, 20 + 5 * level), (Codes.SkillNote, 1), (Codes.TeaLeaves, 1)];
        foreach (var (index, drop) in drops.Index())
            tables.Add(
                new QuestDropItemMaster
                {
                    Code = $"{quest}_d{index + 1}",
                    QuestCode = quest,
                    ItemCode = drop.Item,
                    ItemAmount = drop.Amount,
                    IsPickUp = index == 0,
                }
            );
    }

    /// <summary>The kinds are judged where battles end: 1 win, 2 nobody down, 3 within so many seconds.</summary>
    static void AddStars(Tables tables)
    {
        tables.Add(new QuestMissionGroupMaster { ID = 1, Code = "stars_main" });
        (int Amount, string Text)[] stars =
        [
            (1, "クエストをクリアする"),
            (0, "だれも戦闘不能にならずにクリアする"),
            (90, "90秒以内にクリアする"),
        ];
        // The place in the list becomes Kind, so changing the order changes what is judged and not
        // just how it is shown. The 90 is written in the amount and again in the text, and both
        // have to agree.
        foreach (var (index, star) in stars.Index())
            tables.Add(
                new QuestMissionMaster
                {
                    ID = index + 1,
                    Code = $"stars_main_{index + 1}",
                    MissionGroupCode = "stars_main",
                    Kind = index + 1,
                    KindAmount = star.Amount,
                    ItemCode = Codes.FreeGem,
                    ItemAmount = 10,
                    Description = star.Text,
                }
            );
    }
}
