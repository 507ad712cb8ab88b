using Fair = Tarvo.Server.Content.Fairs.Fair;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of everything in <see cref="Fairs"/>: periods, maps, quests, points, and who is good at it.</summary>
sealed class FairContent : IContent
{
    public void Fill(Tables tables)
    {
        foreach (var (index, fair) in Fairs.All.Index())
        {
            AddFair(tables, fair, index);
            AddFriends(tables, fair);
            if (fair.HasCoin)
                AddCoin(tables, fair);
            if (fair.Prologue.Length > 0)
                TaleContent.Add(tables, StoryOf(fair), TaleContent.EventShelf, fair.Name, fair.Prologue);
            if (fair.Stages.Length > 0)
                AddQuests(tables, fair);
            if (fair.Stray > 0)
                AddStray(tables, fair);
        }
    }

    /// <summary>Puts something on an event's screen or map.</summary>
    /// <param name="name">What its sign says; without one it has no sign.</param>
    public static void AddContent(
        Tables tables,
        string fair,
        Place kind,
        string code,
        string name = "",
        string releasedBy = "",
        string from = "",
        string to = ""
    ) =>
        tables.Add(
            new EventContentsMaster
            {
                Code = $"{fair}_{kind}_{tables.Next<EventContentsMaster>()}".ToLowerInvariant(),
                EventCode = fair,
                ReleaseQuestCode = releasedBy,
                Kind = (int)kind,
                KindCode = code,
                MapObjectName = name.Length == 0 ? "" : $"content_{kind}_{code}".ToLowerInvariant(),
                MapDisplayName = name,
                BeginningAt = from,
                EndAt = to,
            }
        );

    static string StoryOf(Fair fair) => fair.Prologue.Length > 0 ? "story_" + fair.Code : "";

    static string LaneOf(Fair fair) => fair.Code + "_lane";

    static void AddFair(Tables tables, Fair fair, int index)
    {
        tables.Add(
            new EventMaster
            {
                Code = fair.Code,
                Name = fair.Name,
                Kind = fair.Kind,
                Priority = Fairs.All.Count - index,
                AssetName = fair.Code,
                AggregateAt = tables.To(fair.Days),
                AccessEndAt = tables.To(fair.Days, Fairs.ShownFor),
            }
        );
        Add(EventSectionMaster.KIND.Challenge, tables.From(fair.Days), tables.To(fair.Days));
        Add(EventSectionMaster.KIND.Display, tables.To(fair.Days), tables.To(fair.Days, Fairs.ShownFor));

        void Add(EventSectionMaster.KIND kind, string from, string to) =>
            tables.Add(
                new EventSectionMaster
                {
                    Code = $"{fair.Code}_{kind}".ToLowerInvariant(),
                    EventCode = fair.Code,
                    Kind = (int)kind,
                    TopAssetName = fair.Code,
                    BGMAssetName = fair.Stages.Length > 0 ? "bgm_081" : "bgm_trial",
                    BeginningAt = from,
                    EndAt = to,
                    StartStoryCode = kind == EventSectionMaster.KIND.Challenge ? StoryOf(fair) : "",
                    TipsCount = 2,
                }
            );
    }

    /// <summary>Friends of the fair hit harder there and find more.</summary>
    static void AddFriends(Tables tables, Fair fair)
    {
        var group = fair.Code + "_friends";
        tables.Add(
            new EventEffectGroupMaster
            {
                Id = tables.Next<EventEffectGroupMaster>(),
                Code = group,
                EventCode = fair.Code,
                BeginningAt = tables.From(fair.Days),
                EndAt = tables.To(fair.Days),
            }
        );
        tables.Add(
            new EventBattleEffectTableMaster
            {
                Id = tables.Next<EventBattleEffectTableMaster>(),
                Code = group,
                BaseGiveDamageTenths = 200,
                BonusGiveDamageTenths = 50,
                BonusGiveDamageExTenths = 100,
                BaseTakeDamageTenths = fair.Knack == Fairs.Knack.Guard ? 50 : 0,
                BonusTakeDamageTenths = fair.Knack == Fairs.Knack.Guard ? 5 : 0,
                BaseHealTenths = fair.Knack == Fairs.Knack.Heal ? 100 : 0,
                BonusHealTenths = fair.Knack == Fairs.Knack.Heal ? 25 : 0,
            }
        );
        tables.Add(
            new EventDropEffectTableMaster
            {
                Id = tables.Next<EventDropEffectTableMaster>(),
                Code = group,
                BaseDropQuantityTenths = 100,
                BonusDropQuantityTenths = 20,
                BonusDropQuantityExTenths = 50,
                BaseDropRateTenths = fair.Knack == Fairs.Knack.Luck ? 100 : 0,
                BonusDropRateTenths = fair.Knack == Fairs.Knack.Luck ? 50 : 0,
            }
        );
        tables.Add(new EventEffectTargetItemMaster { Id = tables.Next<EventEffectTargetItemMaster>(), Code = group });
        tables.Add(
            new EventEffectItemMaster
            {
                Id = tables.Next<EventEffectItemMaster>(),
                Code = group,
                TargetItemCode = group,
                ItemCode = fair.HasCoin ? Fairs.CoinOf(fair.Code) : Codes.UnitCoin,
            }
        );
        var stages = AddStagesOfFriends(tables, fair, group);
        foreach (var friend in fair.Friends)
        {
            tables.Add(
                new EventEffectUnitMaster
                {
                    Id = tables.Next<EventEffectUnitMaster>(),
                    Code = $"{group}_{Codes.Unit(friend)}",
                    EffectGroupCode = group,
                    UnitCode = Codes.Unit(friend),
                    BattleEffectTableCode = group,
                    DropEffectTableCode = fair.Stages.Length > 0 ? group : "",
                    TargetItemCode = group,
                    TargetQuestGroupCode = stages,
                }
            );
            tables.Add(
                new EventEffectSealMaster
                {
                    Id = tables.Next<EventEffectSealMaster>(),
                    Code = $"{group}_{Codes.Unit(friend)}",
                    EffectGroupCode = group,
                    SealCode = Codes.Seal(Stickers.All.Index().First(entry => entry.Item.Hero == friend).Index + 1),
                    BattleEffectTableCode = group,
                    TargetItemCode = group,
                    TargetQuestGroupCode = stages,
                }
            );
        }
    }

    /// <returns>The code of the set of groups in which friends fight better; none for a fair that has no stages.</returns>
    static string AddStagesOfFriends(Tables tables, Fair fair, string code)
    {
        if (fair.Stages.Length == 0)
            return "";
        tables.Add(new EventEffectTargetQuestGroupMaster { Id = tables.Next<EventEffectTargetQuestGroupMaster>(), Code = code });
        var groups = fair.Stages.Select((_, index) => Fairs.GroupOf(fair.Code, index + 1));
        foreach (var group in fair.Kind == EventMaster.EVENT_TYPE.layerMap ? groups.Append(LaneOf(fair)) : groups)
            tables.Add(
                new EventEffectQuestGroupMaster
                {
                    Id = tables.Next<EventEffectQuestGroupMaster>(),
                    Code = group,
                    TargetQuestGroupCode = code,
                    QuestGroupCode = group,
                }
            );
        return code;
    }

    static void AddStray(Tables tables, Fair fair)
    {
        var code = fair.Code + "_stray";
        tables.Add(new EnemyGroupMaster { Code = code });
        tables.Add(
            new EnemyGroupMemberMaster
            {
                Code = code,
                EnemyGroupCode = code,
                EnemyUnitCode = Codes.Enemy(fair.Stray),
            }
        );
        tables.Add(
            new ContentsQuestExtendMaster
            {
                Code = code,
                QuestKindsText = $"{(int)QuestEnum.TYPE.Hard}",
                QuestCategoriesText = $"{(int)QuestEnum.CATEGORY.Main}",
                EnemyGroupCode = code,
                ItemCode = Fairs.CoinOf(fair.Code),
                ItemAmount = 10,
                DropRatio = 100,
                BeginningAt = tables.From(fair.Days),
                EndAt = tables.To(fair.Days),
            }
        );
        AddContent(tables, fair.Code, Place.QuestExtension, code);
    }

    static void AddCoin(Tables tables, Fair fair)
    {
        var coin = Fairs.CoinOf(fair.Code);
        tables.Add(
            new ItemMaster
            {
                Code = coin,
                AssetNameText = coin["item_".Length..],
                Name = $"{fair.Name}の木札",
                Kind = ItemMaster.ITEM_KIND.EventCoin,
                KindCode = fair.Code,
                IsReverseLookup = fair.Stages.Length > 0,
                Rarity = 2,
                SortOrder = 400,
                ExpiredAtText = tables.To(fair.Days, Fairs.ShownFor),
                Description = $"「{fair.Name}」のお店で、好きなものと取りかえられる。",
            }
        );
    }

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
        // A scenario has no map of quests: each stage is a list that opens from a sign.
        if (fair.Kind != EventMaster.EVENT_TYPE.scenario)
            AddContent(
                tables,
                fair.Code,
                fair.Kind == EventMaster.EVENT_TYPE.adventure ? Place.QuestCategory : Place.MapEventQuestCategory,
                category
            );
        AddPoints(tables, fair, coin);
        var before = Chapters.OpensFairs;
        for (var number = 1; number <= fair.Stages.Length; number++)
            before = AddStage(tables, fair, number, before);
        if (fair.Kind == EventMaster.EVENT_TYPE.layerMap)
            AddBackLane(tables, fair);
        if (fair.Kind == EventMaster.EVENT_TYPE.scenario)
            AddAfterword(tables, fair, before);
    }

    /// <summary>A last quest without a fight: whoever reads its story has won it, and can read it again from the list.</summary>
    static void AddAfterword(Tables tables, Fair fair, string before)
    {
        var (number, stage) = (fair.Stages.Length, fair.Stages[^1]);
        var place = stage.Quests.Length + 1;
        QuestRows.Add(
            tables,
            new(
                Fairs.QuestOf(fair.Code, number, place),
                Fairs.GroupOf(fair.Code, number),
                "あとがき",
                "おしまいの、そのつづき。",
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
        var releasedBy = number == 1 ? "" : before;
        AddGroup(tables, fair, group, stage.Title, number, releasedBy);
        if (isScenario)
            AddContent(tables, fair.Code, Place.Quest, group, stage.Title, releasedBy, to: tables.To(fair.Days));
        else
            ChapterContent.AddBoxes(tables, group, number);
        Prize[] keys =
            fair.Kind == EventMaster.EVENT_TYPE.layerMap && number < fair.Stages.Length ? [(AddKey(tables, fair, number + 1), 1)] : [];
        foreach (var (place, quest) in stage.Quests.Index())
        {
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
        // Something to do while the next stage is waited for.
        QuestRows.Add(tables, Encore(tables, fair, stage, group, before) with { MapObject = "quest_sp", MapName = "SP", IsSP = true });
        return before;
    }

    /// <summary>A later chapter of a map wants as many keys as the one before it has quests. Each of these brings one.</summary>
    /// <returns>The item.</returns>
    static string AddKey(Tables tables, Fair fair, int number)
    {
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

    /// <summary>A list beside the road, whose sign opens halfway through the first chapter: each chapter's last fight again, for more.</summary>
    static void AddBackLane(Tables tables, Fair fair)
    {
        const string title = "うら通り";
        var group = LaneOf(fair);
        var halfway = Fairs.QuestOf(fair.Code, 1, (fair.Stages[0].Quests.Length + 1) / 2);
        AddGroup(tables, fair, group, title, fair.Stages.Length + 1, halfway, isList: true);
        AddContent(tables, fair.Code, Place.Quest, group, title, halfway, to: tables.To(fair.Days));
        foreach (var (index, stage) in fair.Stages.Index())
            QuestRows.Add(
                tables,
                Encore(tables, fair, stage, group, index == 0 ? halfway : Fairs.QuestOf(fair.Code, index + 1, stage.Quests.Length)) with
                {
                    Type = QuestEnum.TYPE.Challenge,
                    // The lane fills up in the fair's first days.
                    Begin = tables.From(fair.Days with { From = fair.Days.From + 3 * index }),
                }
            );
    }

    /// <summary>The last fight of a stage, harder and three times a day.</summary>
    static QuestRows.Quest Encore(Tables tables, Fair fair, Fairs.Stage stage, string group, string releasedBy)
    {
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

    static void AddPoints(Tables tables, Fair fair, string coin)
    {
        var points = fair.Code + "_points";
        ContestRows.AddPoints(
            tables,
            points,
            ContentsPointMaster.KIND.AccumulatedPoints,
            coin,
            fair.Days,
            (100, (Codes.FreeGem, 50)),
            (300, (Codes.GachaTicket, 1)),
            (600, (Codes.StaminaBread, 2)),
            (1000, (Codes.FreeGem, 150)),
            (2000, (BoxContent.InkBox, 20)),
            (4000, (Codes.GachaTicket, 5)),
            (8000, (Codes.ItemOf(Codes.Unit(fair.Friends[0])), 1))
        );
        ContestRows.AddRepeatingStep(tables, points, 10_000, (Codes.GachaTicket, 1));
        AddContent(tables, fair.Code, Place.ContentsPoint, points, "集めた木札");
        AddContent(tables, fair.Code, Place.EventItemCount, coin, "持っている木札");
    }
}
