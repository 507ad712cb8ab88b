/*
 * Turns the list of fairs into table rows, one fair after another. Each fair gets its event with
 * two sections and the bonuses for its friends; a prologue adds a story, and stages add a
 * category, a coin, quests and points. The rows find each other by codes built from the fair's
 * code, so the methods must build them alike. Quests form one chain through all stages, each
 * released by the one before. AddContent is also open to other content that wants a place on a
 * fair's screen.
 */
using Fair = Tarvo.Server.Content.Fairs.Fair;
using Place = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of everything in <see cref="Fairs"/>: periods, maps, quests, points, and who is good at it.</summary>
sealed class FairContent : IContent
{
    public void Fill(Tables tables)
    {
        // The index only serves the priority, so the order of the list decides which fair ranks
        // higher.
        foreach (var (index, fair) in Fairs.All.Index())
        {
            AddFair(tables, fair, index);
            AddFriends(tables, fair);
            // StoryOf makes the same check, so the event's section never names a story that was
            // not added here.
            if (fair.Prologue.Length > 0)
                TaleContent.Add(tables, StoryOf(fair), TaleContent.EventShelf, fair.Name, fair.Prologue);
            // Without stages a fair gets no category, coin or points. AddFriends makes the same
            // check before it refers to the coin.
            if (fair.Stages.Length > 0)
                AddQuests(tables, fair);
        }
    }

    /// <summary>Puts something on an event's screen or map.</summary>
    public static void AddContent(Tables tables, string fair, Place kind, string code, string name = "", string releasedBy = "") =>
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
            }
        );

    /// <summary>
    /// Used both to add the story and to refer to it, so that the two codes agree. It is empty for
    /// a fair without a prologue.
    /// </summary>
    static string StoryOf(Fair fair) => fair.Prologue.Length > 0 ? "story_" + fair.Code : "";

    static void AddFair(Tables tables, Fair fair, int index)
    {
        // The first fair in the list gets the highest priority and the last gets 1: of five fairs,
        // index 0 gives 5 and index 4 gives 1.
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
        // The challenge ends at the very time the display begins, so the event is never without a
        // section until it closes ShownFor days later.
        Add(EventSectionMaster.KIND.Challenge, tables.From(fair.Days), tables.To(fair.Days));
        Add(EventSectionMaster.KIND.Display, tables.To(fair.Days), tables.To(fair.Days, Fairs.ShownFor));

        // The kind is part of the code, so each kind can be added just once per fair. Only the
        // challenge starts with the story; the display section leaves it empty.
        void Add(EventSectionMaster.KIND kind, string from, string to) =>
            tables.Add(
                new EventSectionMaster
                {
                    Code = $"{fair.Code}_{kind}".ToLowerInvariant(),
                    EventCode = fair.Code,
                    Kind = (int)kind,
                    TopAssetName = fair.Code,
                    BGMAssetName = "bgm_081",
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
        // One code serves the effect group, both effect tables and the target item, as they are
        // rows of different tables. The friends' rows below use it for all these references.
        var group = fair.Code + "_friends";
        // The bonus lasts only for the challenge, not for the days when results are shown.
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
            }
        );
        tables.Add(new EventEffectTargetItemMaster { Id = tables.Next<EventEffectTargetItemMaster>(), Code = group });
        // The fair's own coin is added only along with its stages, so a fair without them points
        // to the common unit coin instead of an item that does not exist.
        tables.Add(
            new EventEffectItemMaster
            {
                Id = tables.Next<EventEffectItemMaster>(),
                Code = group,
                TargetItemCode = group,
                ItemCode = fair.Stages.Length > 0 ? Fairs.CoinOf(fair.Code) : Codes.UnitCoin,
            }
        );
        foreach (var friend in fair.Friends)
        {
            // The drop table is named only if the fair has stages. Otherwise the friend brings
            // just the battle effect.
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
                }
            );
            // Finds the first sticker whose hero is this friend. Seals are numbered from 1, so a
            // sticker at index 4 is seal 5. A friend without a sticker makes First throw and stops
            // the filling, so add the sticker before naming the friend; further stickers of the
            // same hero get no bonus.
            tables.Add(
                new EventEffectSealMaster
                {
                    Id = tables.Next<EventEffectSealMaster>(),
                    Code = $"{group}_{Codes.Unit(friend)}",
                    EffectGroupCode = group,
                    SealCode = Codes.Seal(Stickers.All.Index().First(entry => entry.Item.Hero == friend).Index + 1),
                    BattleEffectTableCode = group,
                    TargetItemCode = group,
                }
            );
        }
    }

    static void AddQuests(Tables tables, Fair fair)
    {
        var category = "category_" + fair.Code;
        var coin = Fairs.CoinOf(fair.Code);
        // The category stays for ShownFor days longer than the quests, so that it can still be
        // seen while the results are shown.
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
        // The asset name is the coin's code without its first five characters, so the code has to
        // begin with "item_".
        tables.Add(
            new ItemMaster
            {
                Code = coin,
                AssetNameText = coin["item_".Length..],
                Name = $"{fair.Name}の木札",
                Kind = ItemMaster.ITEM_KIND.EventCoin,
                KindCode = fair.Code,
                Rarity = 2,
                SortOrder = 400,
                Description = $"「{fair.Name}」のお店で、好きなものと取りかえられる。",
            }
        );
        // A scenario has no map of quests: each stage is a list that opens from a sign.
        var isScenario = fair.Kind == EventMaster.EVENT_TYPE.scenario;
        // Other fairs put the whole category on the screen as one entry. The scenario's entries
        // are added per stage in the loop below.
        if (!isScenario)
            AddContent(
                tables,
                fair.Code,
                fair.Kind == EventMaster.EVENT_TYPE.adventure ? Place.QuestCategory : Place.MapEventQuestCategory,
                category
            );
        // Holds the code that releases the next quest. It runs on across stages and is not reset
        // for each one.
        var before = Chapters.OpensFairs;
        foreach (var (index, stage) in fair.Stages.Index())
        {
            var group = Fairs.GroupOf(fair.Code, index + 1);
            // At this point the variable still holds the last quest of the previous stage, so a
            // stage opens when that quest is won. The first group has no condition of its own; its
            // first quest waits for OpensFairs instead.
            GroupRows.AddGroup(
                tables,
                group,
                category,
                fair.Name,
                stage.Title,
                index + 1,
                index == 0 ? "" : before,
                fair.Days with
                {
                    To = fair.Days.To + Fairs.ShownFor,
                }
            );
            if (isScenario)
                AddContent(tables, fair.Code, Place.Quest, group, stage.Title, index == 0 ? "" : before);
            foreach (var (place, quest) in stage.Quests.Index())
            {
                var code = $"quest_{group}_{place + 1}";
                // Each quest is two levels above the one before it: a stage of level 10 has quests
                // of 10, 12 and 14.
                var level = stage.Level + 2 * place;
                // The level is cut to a whole number before the sums. At level 14 a win gives 24
                // coins and 144 experience, and the drops are 5 + 14 / 3 = 9 coins and 380 unit
                // coins. LanternOf goes round three kinds, so a fourth quest gives the first
                // lantern again. Unlike their group, quests close when the challenge ends.
                QuestRows.Add(
                    tables,
                    new(code, group, quest.Title, quest.About, quest.Waves, level)
                    {
                        Type = QuestEnum.TYPE.List,
                        Land = $"{fair.Land} {quest.Look}",
                        Order = place + 1,
                        ReleasedBy = before,
                        Cost = (Codes.Stamina, 8),
                        MapObject = isScenario ? "" : $"quest_{place + 1}",
                        MapName = $"{index + 1}-{place + 1}",
                        Begin = tables.From(fair.Days),
                        End = tables.To(fair.Days),
                        FirstRewards = [(Codes.FreeGem, 30), (coin, 50), (CharmContent.LanternOf(fair.Code, place), 1)],
                        Rewards = [(coin, 10 + (int)level), (Codes.PlayerExp, 60 + 6 * (int)level)],
                        Drops = [(coin, 5 + (int)level / 3), (Codes.UnitCoin, 100 + 20 * (int)level)],
                    }
                );
                // Must come after the quest is added, or the quest would be released by itself.
                before = code;
            }
        }

        AddPoints(tables, fair, coin);
    }

    static void AddPoints(Tables tables, Fair fair, string coin)
    {
        var points = fair.Code + "_points";
        // The coin is the subject, so the goals are about coins of this fair. The last goal gives
        // the item of the first friend, so a fair with stages needs at least one friend, and the
        // order of friends decides who is the prize.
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
        // The first entry leads to the goals by the code used above, the second to the coin
        // itself.
        AddContent(tables, fair.Code, Place.ContentsPoint, points, "集めた木札");
        AddContent(tables, fair.Code, Place.EventItemCount, coin, "持っている木札");
    }
}
