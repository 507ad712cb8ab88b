namespace Tarvo.Server.Content;

/// <summary>Lists where players can get each item, from everything that quests, star boxes, treasures and gachas give.</summary>
sealed class WhereContent : IContent
{
    /// <summary>A longer list helps nobody. First wins alone may be more, since clients leave out those already won.</summary>
    const int MostQuests = 12;

    /// <summary>The most quests of each fair, besides those. Clients list them only while the fair is open.</summary>
    const int MostOfAFair = 3;

    public void Fill(Tables tables) { }

    public void Conclude(Tables tables)
    {
        var (lasting, ofFairs) = Places(tables);
        var all = tables.Rows<QuestMaster>().ToDictionary(quest => quest.Code);
        var drops = tables.Rows<QuestDropItemMaster>().Select(drop => (drop.ItemCode, drop.QuestCode, drop.ItemAmount, IsFirst: false));
        // Quests with daily attempts stay on the list after the first win, so leave out what only the first win brings there.
        var rewards = tables
            .Rows<QuestClearRewardMaster>()
            .Where(reward => !reward.FirstOnlyFlag || all[reward.QuestCode].TryLimitCount == 0)
            .Select(reward => (reward.ItemCode, reward.QuestCode, reward.ItemAmount, IsFirst: reward.FirstOnlyFlag));
        // The best reward comes first.
        var quests = drops
            .Concat(rewards)
            .Where(place => lasting.Contains(place.QuestCode) || ofFairs.ContainsKey(place.QuestCode))
            .OrderBy(place => place.IsFirst)
            .ThenByDescending(place => place.ItemAmount)
            .ToLookup(place => place.ItemCode);
        var boxes = tables.Rows<QuestGroupAchievementRewardMaster>().ToLookup(reward => reward.ItemCode);
        var groups = tables.Rows<QuestGroupAchievementMaster>().ToDictionary(box => box.Code, box => box.QuestGroupCode);
        var treasures = tables.Rows<QuestStageRewardMaster>().ToLookup(reward => reward.ItemCode);
        var draws = Lotteries
            .All.Where(draw => draw.Pool is Lotteries.Pool.Seals or Lotteries.Pool.Heroes && draw.Buttons[0].Gems?.Item != Codes.PaidGem)
            .ToList();
        var pools = tables.Rows<GachaItemMaster>().ToLookup(entry => entry.GroupCode);
        var chances = draws.ToDictionary(draw => draw.Code, draw => ChancesOf([.. pools[GachaContent.PoolOf(draw.Code)]]));

        foreach (var item in tables.Rows<ItemMaster>().Where(item => item.IsReverseLookup).ToList())
            tables.Add(
                new ReverseLookupMaster
                {
                    ItemCode = item.Code,
                    QuestInfos =
                    [
                        // Finding a seal again brings its piece.
                        .. quests[item.Kind == ItemMaster.ITEM_KIND.SealPiece ? Codes.ItemOf(item.KindCode) : item.Code]
                            .DistinctBy(place => place.QuestCode)
                            .GroupBy(place => ofFairs.GetValueOrDefault(place.QuestCode))
                            .SelectMany(places =>
                                places.Key is not null ? BestAndFirst(places)
                                : places.All(place => place.IsFirst) ? places
                                : BestAndNearest(places, place => all[place.QuestCode])
                            )
                            .Select(place => new ReverseLookupQuestInfoMaster { Code = place.QuestCode, IsFirstClear = place.IsFirst }),
                    ],
                    QuestGroupAchievementInfos =
                    [
                        .. boxes[item.Code]
                            .Select(reward => new ReverseLookupQuestGroupAchievementInfoMaster
                            {
                                QuestGroupAchievementCode = reward.QuestGroupAchievementCode,
                                QuestGroupCode = groups[reward.QuestGroupAchievementCode],
                            }),
                    ],
                    QuestStageRewardInfos =
                    [
                        .. treasures[item.Code]
                            .Select(reward => new ReverseLookupQuestStageRewardInfoMaster
                            {
                                QuestStageRewardCode = reward.Code,
                                QuestStageCode = reward.QuestStageCode,
                            }),
                    ],

                    // A second copy of a seal or a unit turns into what makes the first one stronger. The best chance per gem comes first.
                    // Clients list only the gachas that are open.
                    SealGachaInfos =
                    [
                        .. draws
                            .Where(draw => chances[draw.Code].ContainsKey(Codes.ItemOf(item.KindCode)))
                            .OrderByDescending(draw =>
                                chances[draw.Code][Codes.ItemOf(item.KindCode)] / (draw.Buttons[0].Gems?.Amount ?? 0)
                            )
                            .Select(draw => new ReverseLookupGachaInfoMaster { Code = draw.Code, Name = draw.Name }),
                    ],
                }
            );
    }

    /// <returns>The chance of each item in a single draw.</returns>
    static Dictionary<string, double> ChancesOf(IReadOnlyList<GachaItemMaster> pool)
    {
        double all = pool.Sum(entry => entry.Weight);
        return pool.SelectMany(entry => entry.Rewards, (entry, reward) => (reward.ItemCode, entry.Weight))
            .GroupBy(entry => entry.ItemCode)
            .ToDictionary(entries => entries.Key, entries => entries.Sum(entry => entry.Weight) / all);
    }

    /// <summary>
    /// Half of the list are the best quests. The rest are mainly the first ones of chapters, so that some are open to every player;
    /// chapters of the best quests come before others. The order stays.
    /// </summary>
    static IEnumerable<T> BestAndNearest<T>(IEnumerable<T> places, Func<T, QuestMaster> quest)
    {
        var best = places.Take(MostQuests / 2).ToList();
        var groups = best.Select(place => quest(place).QuestGroupCode).ToHashSet();
        var nearest = places
            .OrderBy(place => quest(place).Code, StringComparer.Ordinal)
            .DistinctBy(place => quest(place).QuestGroupCode)
            .OrderByDescending(place => groups.Contains(quest(place).QuestGroupCode));
        return places.Intersect(best.Union(nearest).Union(places).Take(MostQuests));
    }

    /// <summary>Includes the quest that pays worst: it is at the beginning of a fair, where a newcomer can go at once.</summary>
    static IEnumerable<T> BestAndFirst<T>(IEnumerable<T> places) => places.Take(MostOfAFair - 1).Union(places.TakeLast(1));

    /// <summary>The quests that clients can lead players to. Towers let nobody choose a floor, and contests have other entrances.</summary>
    /// <returns>The permanent quests, and those of fairs and outings with their category.</returns>
    static (HashSet<string> Lasting, Dictionary<string, string> OfFairs) Places(Tables tables)
    {
        var quests = tables.Rows<QuestMaster>().ToList();
        var fairs = Fairs
            .All.Where(fair => fair.Stages.Length > 0)
            .Select(fair => Fairs.CategoryOf(fair.Code))
            .Concat(SideStories.All.Where(story => story.Days is not null).Select(story => SideStories.CategoryOf(story.Name)))
            .ToHashSet();
        var categories = tables.Rows<QuestGroupMaster>().ToDictionary(group => group.Code, group => group.CategoryCode);
        return (
            [.. quests.Where(quest => quest.EndAtText.Length == 0 && quest.QuestType != QuestEnum.TYPE.Tower).Select(quest => quest.Code)],
            quests
                .Where(quest => fairs.Contains(categories.GetValueOrDefault(quest.QuestGroupCode, "")))
                .ToDictionary(quest => quest.Code, quest => categories[quest.QuestGroupCode])
        );
    }
}
