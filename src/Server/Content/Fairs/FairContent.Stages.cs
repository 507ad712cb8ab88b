/*
 * Builds the playable part of a fair: its category, its stages as groups of quests, and the extras
 * of its kind. AddQuests goes through the stages in order and hands the code of each one's last
 * quest to the next, so that the ordinary quests form one chain. An adventure gets gates between
 * stages and an encore in each, a layer map gets keys and a back lane, and a scenario gets an
 * afterword at the end of the chain. Quests end with the fair, while the category and groups stay
 * for Fairs.ShownFor longer.
 */
using Fair = Tarvo.Server.Content.Fairs.Fair;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

// The quests of a fair, by stages.
partial class FairContent
{
    static void AddQuests(Tables tables, Fair fair)
    {
        var category = Fairs.CategoryOf(fair.Code);
        var coin = Fairs.CoinOf(fair.Code);
        GroupRows.AddCategory(
            tables,
            category,
            QuestEnum.CATEGORY.Event,
            fair.Name,
            "いまだけの物語。",
            "",
            fair.Days with
            {
                To = fair.Days.To + Fairs.ShownFor,
            }
        );
        // A scenario has no map of quests: each stage is a list that a sign opens.
        if (fair.Kind != EventMaster.EVENT_TYPE.scenario)
            AddContent(
                tables,
                fair.Code,
                fair.Kind == EventMaster.EVENT_TYPE.adventure ? Place.QuestCategory : Place.MapEventQuestCategory,
                category
            );
        AddPoints(tables, fair, coin);
        // The chain starts from Chapters.OpensFairs. Each call then returns its stage's last
        // quest, so the first quest of stage 2 waits for the last of stage 1.
        var before = Chapters.OpensFairs;
        for (var number = 1; number <= fair.Stages.Length; number++)
            before = AddStage(tables, fair, number, before);
        if (fair.Kind == EventMaster.EVENT_TYPE.layerMap)
            AddBackLane(tables, fair);
        if (fair.Kind == EventMaster.EVENT_TYPE.scenario)
            AddAfterword(tables, fair, before);
    }

    /// <summary>Adds a last quest without a fight. Reading its story wins it, and the list lets the player read it again.</summary>
    static void AddAfterword(Tables tables, Fair fair, string before)
    {
        // Needs at least one stage, as the level and the scenery come from the last one. With 3
        // stages and 5 quests in the last, the afterword is 3-6 and waits for 3-5.
        var (number, stage) = (fair.Stages.Length, fair.Stages[^1]);
        var place = stage.Quests.Length + 1;
        QuestRows.Add(
            tables,
            new(
                Fairs.QuestOf(fair.Code, number, place),
                Fairs.GroupOf(fair.Code, number),
                "あとがき",
                "おしまいの、その続き。",
                "",
                stage.Level
            )
            {
                Type = QuestEnum.TYPE.List,
                Land = $"{fair.Land} {stage.Quests[^1].Look}",
                Order = place,
                ReleasedBy = before,
                Cost = (Codes.Stamina, 0),
                StarGroup = QuestRows.NoStars,
                IsOnce = true,
                SkipsPerDay = 0,
                MapName = $"{number}-{place}",
                Begin = tables.From(fair.Days),
                End = tables.To(fair.Days),
                FirstRewards = [(Codes.FreeGem, 50)],
            }
        );
    }

    /// <returns>Its last quest.</returns>
    static string AddStage(Tables tables, Fair fair, int number, string before)
    {
        var (stage, group, coin) = (fair.Stages[number - 1], Fairs.GroupOf(fair.Code, number), Fairs.CoinOf(fair.Code));
        var isScenario = fair.Kind == EventMaster.EVENT_TYPE.scenario;
        // The first group has no condition of its own, though its first quest still waits for the
        // start of the chain. Later groups open with the last quest of the stage before.
        var releasedBy = number == 1 ? "" : before;
        AddGroup(tables, fair, group, stage.Title, number, releasedBy);
        if (isScenario)
            AddContent(tables, fair.Code, Place.Quest, group, stage.Title, releasedBy, to: tables.To(fair.Days));
        else
            ChapterContent.AddBoxes(tables, group, number);
        // Made once, before the loop, so that all quests of the chapter carry the same key to the
        // next. The last chapter has nothing to open and gives none.
        Prize[] keys =
            fair.Kind == EventMaster.EVENT_TYPE.layerMap && number < fair.Stages.Length ? [(AddKey(tables, fair, number + 1), 1)] : [];
        foreach (var (place, quest) in stage.Quests.Index())
        {
            // The place counts from 0, while codes, order and names count from 1. In stage 2 at
            // level 10, the third quest has place 2, is named 2-3 and gets level 10 + 2 * 2 = 14.
            var code = Fairs.QuestOf(fair.Code, number, place + 1);
            var plain = QuestOf(tables, fair, code, group, quest, stage.Level + 2 * place);
            QuestRows.Add(
                tables,
                plain with
                {
                    Order = place + 1,
                    ReleasedBy = before,
                    MapObject = isScenario ? "" : $"quest_{place + 1}",
                    MapName = $"{number}-{place + 1}",
                    FirstRewards = [(Codes.FreeGem, 30), (coin, 50), (CharmContent.LanternOf(fair.Code, place), CharmContent.Strength)],
                    Rewards = [.. plain.Rewards, .. keys],
                }
            );
            before = code;
        }

        if (fair.Kind != EventMaster.EVENT_TYPE.adventure)
            return before;
        if (number > 1)
            tables.Add(new StageGate { Code = Fairs.QuestOf(fair.Code, number, 1), OpensAt = FairSigns.DayOf(tables, fair, number - 1) });
        // Something to do while the player waits for the next stage.
        QuestRows.Add(tables, Encore(tables, fair, stage, group, before) with { MapObject = "quest_sp", MapName = "SP", IsSP = true });
        // The encore stays out of the chain: the next stage waits for the last ordinary quest, not
        // for the SP one.
        return before;
    }

    /// <summary>Adds the key to a later chapter of a map. Each quest of the chapter before brings one, and all are needed.</summary>
    /// <returns>The code of the item.</returns>
    static string AddKey(Tables tables, Fair fair, int number)
    {
        // The number is that of the chapter to open, so it is 2 or more, and Stages[number - 2] is
        // the chapter that gives the keys. If that has 4 quests with one key each, the condition
        // asks for 4. Whoever changes the amount in AddStage must change this count too.
        var (key, group, title) = (Fairs.KeyOf(fair.Code, number), Fairs.GroupOf(fair.Code, number), fair.Stages[number - 1].Title);
        tables.Add(
            new ItemMaster
            {
                Code = key,
                AssetNameText = key["item_".Length..],
                Name = $"{title}の鍵",
                Kind = ItemMaster.ITEM_KIND.quest_map_release,
                KindCode = group,
                Rarity = 2,
                SortOrder = 401,
                Description = $"集めると、「{fair.Name}」の{title}へ行けるようになる。",
            }
        );
        tables.Add(
            new QuestGroupReleaseConditionMaster
            {
                Id = tables.Next<QuestGroupReleaseConditionMaster>(),
                Code = group,
                QuestGroupCode = group,
                Kind = (int)QuestGroupReleaseConditionMaster.CONDITION_KIND.NoItemConsumption,
                KindCode = key,
                KindValue = fair.Stages[number - 2].Quests.Length,
            }
        );
        return key;
    }

    /// <summary>Adds a list beside the road with each chapter's last fight again, for more. It opens halfway through chapter 1.</summary>
    static void AddBackLane(Tables tables, Fair fair)
    {
        const string title = "うら通り";
        var group = LaneOf(fair);
        // Rounds up: with 5 quests the lane opens after the third, with 4 after the second, and
        // with 1 after that one.
        var halfway = Fairs.QuestOf(fair.Code, 1, (fair.Stages[0].Quests.Length + 1) / 2);
        AddGroup(tables, fair, group, title, fair.Stages.Length + 1, halfway, isList: true);
        AddContent(tables, fair.Code, Place.Quest, group, title, halfway, to: tables.To(fair.Days));
        // The first encore waits for the same quest as the lane, each later one for the last quest
        // of its own chapter. They share a group, so only the level tells their codes apart, and
        // no two chapters may come to the same one.
        foreach (var (index, stage) in fair.Stages.Index())
            QuestRows.Add(
                tables,
                Encore(tables, fair, stage, group, index == 0 ? halfway : Fairs.QuestOf(fair.Code, index + 1, stage.Quests.Length)) with
                {
                    Type = QuestEnum.TYPE.Challenge,
                    // The lane fills up during the fair: a quest opens every three days.
                    Begin = tables.From(fair.Days with { From = fair.Days.From + 3 * index }),
                }
            );
    }

    /// <summary>The last fight of a stage again, harder and three times a day.</summary>
    static QuestRows.Quest Encore(Tables tables, Fair fair, Fairs.Stage stage, string group, string releasedBy)
    {
        // This is 7 levels above the stage's last quest: at stage level 10 with 5 quests, that one
        // has 18 and the encore 25. Its order is then 125, far behind the ordinary places, and its
        // drop is 65 coins. The new list of drops replaces the usual one, so unit coins do not
        // drop here.
        var (last, level) = (stage.Quests[^1], stage.Level + 2 * stage.Quests.Length + 5);
        return QuestOf(tables, fair, $"quest_{group}_encore_{level}", group, last, level) with
        {
            Title = last.Title + "・おかわり",
            Order = 100 + (int)level,
            ReleasedBy = releasedBy,
            StarGroup = QuestRows.NoStars,
            IsHard = true,
            TriesPerDay = 3,
            FirstRewards = [(Codes.GachaTicket, 1)],
            Drops = [(Fairs.CoinOf(fair.Code), 40 + (int)level)],
        };
    }

    /// <summary>
    /// The common base of ordinary quests and encores, which callers then adjust. Amounts use the
    /// level cut to a whole number: at 20.5, the rewards are 30 coins and 180 experience, and the
    /// drops 5 + 20 / 3 = 11 coins and 500 unit coins.
    /// </summary>
    static QuestRows.Quest QuestOf(Tables tables, Fair fair, string code, string group, Chapters.Quest quest, double level) =>
        new(code, group, quest.Title, quest.About, quest.Waves, level)
        {
            Type = QuestEnum.TYPE.List,
            Land = $"{fair.Land} {quest.Look}",
            Cost = (Codes.Stamina, 8),
            Begin = tables.From(fair.Days),
            End = tables.To(fair.Days),
            Rewards = [(Fairs.CoinOf(fair.Code), 10 + (int)level), (Codes.PlayerExp, 60 + 6 * (int)level)],
            Drops = [(Fairs.CoinOf(fair.Code), 5 + (int)level / 3), (Codes.UnitCoin, 100 + 20 * (int)level)],
        };

    static void AddGroup(Tables tables, Fair fair, string group, string title, int order, string releasedBy, bool isList = false) =>
        GroupRows.AddGroup(
            tables,
            group,
            Fairs.CategoryOf(fair.Code),
            fair.Name,
            title,
            order,
            releasedBy,
            fair.Days with
            {
                To = fair.Days.To + Fairs.ShownFor,
            },
            isList
        );
}
