using Effect = Tarvo.Data.Master.QuestMapEffectConditionMaster.CONDITION_KIND;
using SignKind = Tarvo.Data.Master.QuestMapContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>What a chapter has beside the road: errands, a way into another story, and the star that the chapter brings back.</summary>
static class Byways
{
    const string Category = "category_byways";

    /// <summary>The quest of each chapter that opens its errands.</summary>
    public const int OpenedBy = 6;

    /// <summary>The chapter whose map has the first hard fight, visible as soon as there are hard quests.</summary>
    const int DareChapter = 2;

    /// <summary>The places of the errand for small friends, and of the one at weekends.</summary>
    const int Small = 3;
    const int Weekend = 4;

    static readonly Days _weekend = new(5, 7, 1);

    /// <summary>The chapter whose errands have no pictures: their places are dark.</summary>
    const int DarkChapter = 5;

    public static string GroupOf(int chapter) => $"byway_{chapter:D4}";

    public static void AddCategory(Tables tables)
    {
        GroupRows.AddCategory(tables, Category, QuestEnum.CATEGORY.CampaignMap, "おてつだい", "旅の途中の、小さなたのまれごと。");
        tables.Add(Chapters.All.Select(chapter => chapter.Terms).OfType<QuestRuleMaster>());
    }

    public static void AddTo(Tables tables, Chapters.Chapter chapter, int number)
    {
        var map = Chapters.GroupCode(number);
        AddErrands(tables, chapter, number);
        var (name, part) = chapter.Way;
        var story = SideStories.All.First(story => story.Name == name);
        MapRows.AddSign(
            tables,
            map,
            SignKind.TransitionQuestMap,
            SideStories.GroupOf(name, part),
            story.Chapters[part - 1].Title,
            days: story.Days
        );

        // A hard quest opens when the chapter is won.
        MapRows.AddEffect(tables, map, Effect.QUEST, $"quest_hard_{number:D4}_1");
        if (number == DareChapter)
            AddDare(tables, chapter, number);
    }

    /// <summary>Adds four errands: one for every day, one without a limit, one for a party of small friends, and one at weekends.</summary>
    static void AddErrands(Tables tables, Chapters.Chapter chapter, int number)
    {
        var (group, (name, errands), opener) = (GroupOf(number), chapter.Errands, Chapters.QuestCode(number, OpenedBy));
        var before = opener;
        GroupRows.AddGroup(tables, group, Category, $"第{number}章 おてつだい", name, number, isList: true);
        MapRows.AddSign(tables, Chapters.GroupCode(number), SignKind.QuestList, group, name, opener);
        for (var place = 1; place <= errands.Length; place++)
        {
            var (code, (title, about, at)) = ($"quest_{group}_{place}", errands[place - 1]);
            QuestRows.Add(
                tables,
                new(code, group, title, about, chapter.Quests[place - 1].Waves, Chapters.LevelOf(number, OpenedBy) + place)
                {
                    Type = QuestEnum.TYPE.List,
                    Land = $"{chapter.Land} {chapter.Quests[at - 1].Look}",
                    HasPicture = number != DarkChapter,
                    Order = place,
                    ReleasedBy = place == Weekend ? opener : before,
                    Cost = (Codes.Stamina, 5 + number),
                    MapObject = $"quest_{place}",
                    MapName = $"{place}",
                    TriesPerDay = TriesAt(place),
                    Rules = place == Small ? string.Join(',', RulesOf(chapter)) : "",
                    Begin = tables.From(place == Weekend ? _weekend : null),
                    End = tables.To(place == Weekend ? _weekend : null),
                    IsOnlySeenThen = place == Weekend,
                    FirstRewards = [(Codes.FreeGem, 30)],
                    Rewards = [(Codes.PlayerExp, 40 + 60 * number), PayOf(place, number)],
                    Drops = [(Codes.Whetstone, number), (Codes.SealCoin, 80 * number)],
                }
            );
            before = code;
        }
    }

    /// <summary>Attempts per day; 0 for no limit.</summary>
    static int TriesAt(int place) =>
        place switch
        {
            1 => 1,
            Weekend => 2,
            _ => 0,
        };

    static Prize PayOf(int place, int number) =>
        place switch
        {
            1 => (Codes.TeaLeaves, 2 * number),
            Weekend => (Codes.UnitCoin, 1500 * number),
            _ => (Codes.SkillNote, 2 * number),
        };

    static IEnumerable<string> RulesOf(Chapters.Chapter chapter) =>
        chapter.Terms is { } terms ? [TowerContent.SmallRule, terms.Code] : [TowerContent.SmallRule];

    static void AddDare(Tables tables, Chapters.Chapter chapter, int number)
    {
        var quest = chapter.Quests[4];
        QuestRows.Add(
            tables,
            new(
                $"quest_dare_{number:D4}",
                Chapters.GroupCode(number),
                "森の入り口の腕だめし",
                "立て札いわく、「強い人だけ、どうぞ」。",
                quest.Waves,
                Chapters.LevelOf(number, 10) + 4
            )
            {
                Type = QuestEnum.TYPE.Hard,
                IsEX = true,
                Land = $"{chapter.Land} {chapter.Quests[0].Look}",
                Order = 100,
                ReleasedBy = Chapters.QuestCode(number, 1),
                Cost = (Codes.Stamina, 12),
                StarGroup = QuestRows.NoStars,
                MapObject = "quest_ex",
                MapName = "EX",
                TriesPerDay = 1,
                FirstRewards = [(Codes.GachaTicket, 3), (Codes.FreeGem, 100)],
                Rewards = [(Codes.PlayerExp, 300), (Codes.UnitCoin, 3000)],
            }
        );
    }
}
