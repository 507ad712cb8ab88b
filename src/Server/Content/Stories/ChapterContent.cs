/*
 * Builds the rows of the main story from the chapter data in Chapters. Fill goes through the
 * chapters in order and carries the code of the latest quest along, so that each quest is released
 * by the one before it, across chapter borders too. For each chapter it adds the group, the
 * quests, an optional reading quest, the star boxes, the hard group and the byways. Seals are
 * dealt out once, before the loop, and looked up by position, which relies on ten quests per
 * chapter.
 */
namespace Tarvo.Server.Content;

/// <summary>Makes the tables of the main story: category, chapters, quests with their gifts, and the boxes for stars.</summary>
sealed class ChapterContent : IContent
{
    /// <summary>
    /// Ordinary and hard groups both name this code as their category, so the hard ones are told
    /// apart by their parent group and sort order.
    /// </summary>
    public const string CategoryCode = "category_main";

    /// <summary>The quests after which a hero joins.</summary>
    static readonly int[] _meetings = [3, 6, 10];

    /// <summary>
    /// The order inside the loop counts: the quests and the reading have to come before the hard
    /// group, which is released by the last of them.
    /// </summary>
    public void Fill(Tables tables)
    {
        tables.Add(
            new QuestCategoryMaster
            {
                ID = 1,
                Code = CategoryCode,
                Category = QuestEnum.CATEGORY.Main,
                Title = "メインクエスト",
                Description = "はがれた星をさがして、紙の島々をめぐる物語。",
                AssetName = "main",
            }
        );
        // The limit of 90 and the sentence that tells the player about it are written separately,
        // so they must be changed together.
        QuestRows.AddStars(
            tables,
            QuestRows.Stars,
            gems: 10,
            (1, 1, "クエストをクリアする"),
            (2, 0, "だれも戦闘不能にならずにクリアする"),
            (3, 90, "90秒以内にクリアする")
        );

        // This also adds the special rules of the chapters. The errands, added later in the loop,
        // name those rules only by code.
        Byways.AddCategory(tables);
        // One flat list for the whole story: the quest at a zero-based place in a chapter has the
        // entry 10 * index + place. The first quest of the second chapter, for example, has entry
        // 10.
        var seals = SealsOfQuests();
        // Empty at first, so the first chapter and its first quest name no quest that releases
        // them.
        var last = "";
        foreach (var (index, chapter) in Chapters.All.Index())
        {
            var number = index + 1;
            var group = Chapters.GroupCode(number);
            // At this point last still holds the final quest of the previous chapter, so the group
            // and its first quest wait for the same win. The last chapter has no successor and
            // gets an empty code. The featured seals are the first seal of each of the chapter's
            // ten quests.
            tables.Add(
                new QuestGroupMaster
                {
                    ID = tables.Next<QuestGroupMaster>(),
                    Code = group,
                    CategoryCode = CategoryCode,
                    ChapterTitle = $"第{number}章",
                    Title = chapter.Title,
                    SortOrder = number,
                    ReleaseQuestCode = last,
                    NextQuestGroupCode = number < Chapters.All.Count ? Chapters.GroupCode(number + 1) : "",
                    PickUpSealCodesText = string.Join(',', seals.Skip(10 * index).Take(10).Select(dropped => Codes.Seal(dropped[0]))),
                    AssetName = group,
                    MapAssetName = "map_" + group,
                    MapBgmName = LandMusic.OfMap(chapter.Land),
                    MapTransitionSuffix = number > 1 ? group : "",
                }
            );
            foreach (var (place, quest) in chapter.Quests.Index())
                last = AddQuest(tables, chapter, number, place + 1, quest, last, seals[10 * index + place]);
            // The reading becomes the new last quest where there is one. The second chapter
            // therefore waits for quest 11 of the first, not for its boss.
            if (chapter.Reading is { } reading)
                last = AddReading(tables, chapter, number, reading, last);
            AddBoxes(tables, group, number);
            // The hard quests form a branch: AddHard moves on only its own copy of last, so the
            // next chapter doesn't wait for them. The slice needs ten entries from this chapter's
            // start and throws if fewer are left.
            AddHard(tables, chapter, number, last, seals[(10 * index)..(10 * index + 10)]);
            Byways.AddTo(tables, chapter, number);
        }
    }

    /// <summary>
    /// Adds one ordinary quest and returns its code, which the caller passes on as the condition
    /// for the next one.
    /// </summary>
    static string AddQuest(
        Tables tables,
        Chapters.Chapter chapter,
        int number,
        int place,
        Chapters.Quest quest,
        string before,
        IReadOnlyList<int> seals
    )
    {
        var code = Chapters.QuestCode(number, place);
        // Rewards follow this plain level, while the enemies get StrengthOf, which adds the lead
        // of a boss. Quest 10 of the second chapter pays for level 23.8, but its enemies have
        // 33.8.
        var level = Chapters.LevelOf(number, place);
        // The position of the place in _meetings is also the index of the friend who joins: place
        // 6 gives 1, the second friend. Other places give -1, and their first win brings the
        // quest's first seal instead.
        var meeting = Array.IndexOf(_meetings, place);
        QuestRows.Add(
            tables,
            new(code, Chapters.GroupCode(number), quest.Title, quest.About, quest.Waves, Chapters.StrengthOf(number, place))
            {
                Land = $"{chapter.Land} {quest.Look}",
                Order = place,
                ReleasedBy = before,
                Cost = (Codes.Stamina, 5 + number),
                MapObject = $"quest_{place}",
                MapName = $"{number}-{place}",
                FirstRewards =
                [
                    meeting >= 0 ? (Codes.ItemOf(Codes.Unit(chapter.Friends[meeting])), 1) : (Codes.ItemOf(Codes.Seal(seals[0])), 1),
                    (Codes.FreeGem, 50),
                    (Codes.GachaTicket, 1),
                    (Codes.PieceOf(Codes.Unit(GrowingAt(chapter, number, place))), 40),
                    .. ProvisionsOf(code, level),
                ],
                Rewards = QuestRows.PayFor(level),
                Drops =
                [
                    .. seals.Select(seal => new Prize(Codes.ItemOf(Codes.Seal(seal)), 1)),
                    (Codes.SealCoin, 30 + (int)(10 * level)),
                    (Codes.InkOf(chapter.Inks[place % chapter.Inks.Length]), 1 + number),
                    (place % 2 == 0 ? Codes.SkillNote : Codes.TeaLeaves, number),
                ],
            }
        );
        return code;
    }

    /// <summary>The hero whose pieces a first win brings, so that teams grow without gachas.</summary>
    static int GrowingAt(Chapters.Chapter chapter, int number, int place) =>
        place % 2 == 0 ? 1 + (number + place / 2) % 4 : chapter.Friends[place / 2 % chapter.Friends.Length];

    /// <summary>Extra rewards for a first win. Repetitions pay little, or they alone would raise the player's rank.</summary>
    static IEnumerable<Prize> ProvisionsOf(string quest, double level)
    {
        // No unit can exceed the player's rank, so the rank has to keep pace with the enemies.
        yield return (Codes.PlayerExp, 40 + (int)(31 * (level - 1)));
        // Grows faster than the level: 23 coins at level 1, but 767 at level 13, where the second
        // chapter starts.
        yield return (Codes.UnitCoin, (int)(level * (20 + 3 * level)));
        // Matches only the second quest of the first chapter.
        if (quest == Chapters.OpensWork)
            yield return (DefineValue.TRAINING_TICKET_NORMAL, 3);
    }

    static string AddReading(Tables tables, Chapters.Chapter chapter, int number, Chapters.Quest quest, string before)
    {
        // The reading takes the place after the last fight, 11 for ten quests. Chapters.LastQuest
        // works out the same place on its own, so both must change together.
        var place = chapter.Quests.Length + 1;
        var code = Chapters.QuestCode(number, place);
        QuestRows.Add(
            tables,
            new(code, Chapters.GroupCode(number), quest.Title, quest.About, quest.Waves, Chapters.LevelOf(number, place))
            {
                Land = $"{chapter.Land} {quest.Look}",
                Order = place,
                ReleasedBy = before,
                Cost = (Codes.Stamina, 0),
                StarGroup = QuestRows.NoStars,
                IsOnce = true,
                SkipsPerDay = 0,
                MapObject = $"quest_{place}",
                MapName = $"{number}-{place}",
                FirstRewards = [(Codes.FreeGem, 50)],
            }
        );
        return code;
    }

    /// <summary>The two bosses of a chapter again, for players who come back stronger.</summary>
    /// <param name="seals">The drops of each quest of the chapter.</param>
    static void AddHard(Tables tables, Chapters.Chapter chapter, int number, string last, List<IReadOnlyList<int>> seals)
    {
        // Byways builds the code of the first hard quest from the same pattern, quest_hard_0001_1
        // for the first chapter, and would miss it if the pattern changed only here.
        var group = Chapters.HardGroupCode(number);
        // Places in the chapter, counted from 1, so every lookup in Quests and seals subtracts 1.
        int[] places = [5, 10];
        tables.Add(
            new QuestGroupMaster
            {
                ID = tables.Next<QuestGroupMaster>(),
                Code = group,
                CategoryCode = CategoryCode,
                ChapterTitle = $"第{number}章 ハード",
                Title = $"{chapter.Title} ハード",
                SortOrder = 100 + number,
                ReleaseQuestCode = last,
                ParentQuestGroupCode = Chapters.GroupCode(number),
                PickUpSealCodesText = string.Join(',', places.Select(place => Codes.Seal(seals[place - 1][0]))),
                AssetName = group,
                MapAssetName = "map_" + group,
                MapBgmName = LandMusic.OfMap(chapter.Land),
            }
        );
        foreach (var (index, place) in places.Index())
        {
            var quest = chapter.Quests[place - 1];
            var code = $"quest_{group}_{index + 1}";
            // Ten levels above the original fight, with the boss's lead included: 43.8 for the
            // tenth quest of the second chapter.
            var level = Chapters.StrengthOf(number, place) + 10;
            QuestRows.Add(
                tables,
                new(code, group, quest.Title, quest.About, quest.Waves, level)
                {
                    Type = QuestEnum.TYPE.Hard,
                    Land = $"{chapter.Land} {quest.Look}",
                    Order = index + 1,
                    ReleasedBy = last,
                    Cost = (Codes.Stamina, 10 + number),
                    MapObject = $"quest_{index + 1}",
                    MapName = $"H{number}-{index + 1}",
                    TriesPerDay = 3,
                    FirstRewards = [(Codes.FreeGem, 100)],
                    Rewards = QuestRows.PayFor(level, times: 2),
                    Drops =
                    [
                        (Codes.ItemOf(Codes.Seal(seals[place - 1][0])), 1),
                        .. chapter.Friends.Select(friend => new Prize(Codes.PieceOf(Codes.Unit(friend)), 2)),
                        (Codes.InkOf(chapter.Inks[index]), 3 + 2 * number),
                    ],
                }
            );
            // Chains the fights: the first waits for the end of the chapter, the second for the
            // first, and the hidden quest for the second.
            last = code;
        }

        AddHidden(tables, chapter, number, last);
    }

    /// <summary>A hidden corner of the chapter. The chapter's ink opens it, and it drops the pieces of the chapter's friends.</summary>
    static void AddHidden(Tables tables, Chapters.Chapter chapter, int number, string last)
    {
        // Index 6 is the seventh quest, whose waves and look are used again. Its key is the
        // chapter's first ink, 25 in the first chapter, and the first hard quest drops that same
        // ink, 5 at a time there.
        var (group, quest) = (Chapters.HardGroupCode(number), chapter.Quests[6]);
        QuestRows.Add(
            tables,
            new(
                $"quest_{group}_3",
                group,
                $"ぬりのこしの{quest.Title}",
                "地図のここだけ、色がない。インクでそっとぬると、道が出てくる。",
                quest.Waves,
                Chapters.LevelOf(number, 7) + 14
            )
            {
                Type = QuestEnum.TYPE.Hard,
                Land = $"{chapter.Land} {quest.Look}",
                Order = 3,
                ReleasedBy = last,
                Key = (Codes.InkOf(chapter.Inks[0]), 20 + 5 * number),
                Proof = (Codes.TeaLeaves, 10),
                Cost = (Codes.Stamina, 10 + number),
                MapObject = "quest_3",
                MapName = $"H{number}-3",
                TriesPerDay = 3,
                FirstRewards = [(Codes.FreeGem, 150)],
                Rewards = [(Codes.PlayerExp, 150 + 10 * number)],
                Drops = chapter.Friends.Select(friend => new Prize(Codes.PieceOf(Codes.Unit(friend)), 4)),
            }
        );
    }

    /// <summary>
    /// Spreads the stickers of the first 24 themes over the first 50 quests in album order, one or two each, and over the next 50 once
    /// more. New stickers must move none of them, or players would lack what they had found there. Later themes come from gachas.
    /// </summary>
    public static List<IReadOnlyList<int>> SealsOfQuests()
    {
        // Both numbers are fixed, not counted, because every share depends on them. With 75
        // instead of 72, the third quest would start at index 3 and no longer at 2.
        const int seals = 72;
        const int quests = 50;
        // The number is taken before the filter, so a sticker keeps its album number whatever is
        // left out before it: the first angel stays 5. The filter compares enum values, so it
        // depends on their order.
        var numbers = Stickers
            .All.Index()
            .Where(entry => entry.Item.Family is >= SealEnum.UNIT_CATEGORY.Angel and <= SealEnum.UNIT_CATEGORY.Amulet)
            .Select(entry => entry.Index + 1)
            .ToList();
        // The division drops the remainder, and the end of one share is the start of the next, so
        // shares neither overlap nor leave gaps. Quest 0 takes index 0, quest 1 takes index 1, and
        // quest 2 takes 2 and 3. Readings aren't in Quests and get no share.
        return
        [
            .. Enumerable
                .Range(0, Chapters.All.Sum(chapter => chapter.Quests.Length))
                .Select(quest => quest % quests)
                .Select(quest => numbers[(quest * seals / quests)..((quest + 1) * seals / quests)]),
        ];
    }

    public static void AddBoxes(Tables tables, string group, int number)
    {
        // The position in this array, plus one, becomes both the step's code and its Progress, so
        // a box put in between would renumber those after it.
        Prize[][] boxes =
        [
            [(Codes.FreeGem, 50), (Codes.UnitCoin, 1000 * number)],
            [(Codes.FreeGem, 100), (BoxContent.InkBox, 5 * number)],
            [(Codes.FreeGem, 200), (Codes.GachaTicket, 3)],
        ];
        foreach (var (index, box) in boxes.Index())
        {
            var step = Codes.Step(group, index + 1);
            tables.Add(
                new QuestGroupAchievementMaster
                {
                    Code = step,
                    QuestGroupCode = group,
                    Progress = index + 1,
                }
            );
            // Each gift is a row of its own, tied to its box only by the step code.
            tables.Add(
                box.Select(gift => new QuestGroupAchievementRewardMaster
                {
                    QuestGroupAchievementCode = step,
                    ItemCode = gift.Item,
                    ItemAmount = gift.Amount,
                })
            );
        }
    }
}
