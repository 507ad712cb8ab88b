namespace Tarvo.Server.Content;

/// <summary>Tells where to get what a player misses: it follows from everything that quests, star boxes, treasures and draws give.</summary>
sealed class WhereContent : IContent
{
    /// <summary>A longer list helps nobody. First wins alone may be more: the game leaves out those that are used up.</summary>
    const int MostQuests = 12;

    /// <summary>Of each fair besides. The game lists them only while the fair is open.</summary>
    const int MostOfAFair = 3;

    public void Fill(Tables tables) { }

    public void Conclude(Tables tables)
    {
        var (lasting, ofFairs) = Places(tables);
        var all = tables.Rows<QuestMaster>().ToDictionary(quest => quest.Code);
        var drops = tables.Rows<QuestDropItemMaster>().Select(drop => (drop.ItemCode, drop.QuestCode, drop.ItemAmount, IsFirst: false));
        // A quest with tries for each day stays on the list after its first win, so what only that one brings isn't looked for there.
        var rewards = tables
            .Rows<QuestClearRewardMaster>()
            .Where(reward => !reward.FirstOnlyFlag || all[reward.QuestCode].TryLimitCount == 0)
            .Select(reward => (reward.ItemCode, reward.QuestCode, reward.ItemAmount, IsFirst: reward.FirstOnlyFlag));
        // What pays best comes first.
        var quests = drops
            .Concat(rewards)
            .Where(place => lasting.Contains(place.QuestCode) || ofFairs.ContainsKey(place.QuestCode))
            .OrderBy(place => place.IsFirst)
            .ThenByDescending(place => place.ItemAmount)
            .ToLookup(place => place.ItemCode);
        var boxes = tables.Rows<QuestGroupAchievementRewardMaster>().ToLookup(reward => reward.ItemCode);
        var groups = tables.Rows<QuestGroupAchievementMaster>().ToDictionary(box => box.Code, box => box.QuestGroupCode);
        var treasures = tables.Rows<QuestStageRewardMaster>().ToLookup(reward => reward.ItemCode);
        var draws = Lotteries.All.Where(draw => draw is { IsPaid: false, Pool: Lotteries.Pool.Seals or Lotteries.Pool.Heroes }).ToList();
        var pools = tables.Rows<GachaItemMaster>().ToLookup(entry => entry.GroupCode);
        var chances = draws.ToDictionary(draw => draw.Code, draw => ChancesOf([.. pools[GachaContent.PoolOf(draw.Code)]]));

        foreach (var item in tables.Rows<ItemMaster>().Where(item => item.IsReverseLookup).ToList())
            tables.Add(
                new ReverseLookupMaster
                {
                    ItemCode = item.Code,
                    QuestInfos =
                    [
                        // A seal that is found again turns into its piece.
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

                    // A seal or a friend drawn twice turns into what makes the first one stronger.
                    // What brings most for a gem comes first. The game lists only the gachas that are open.
                    SealGachaInfos =
                    [
                        .. draws
                            .Where(draw => chances[draw.Code].ContainsKey(Codes.ItemOf(item.KindCode)))
                            .OrderByDescending(draw => chances[draw.Code][Codes.ItemOf(item.KindCode)] / draw.Price)
                            .Select(draw => new ReverseLookupGachaInfoMaster { Code = draw.Code, Name = draw.Name }),
                    ],
                }
            );
    }

    /// <returns>By item, how likely a single draw brings it.</returns>
    static Dictionary<string, double> ChancesOf(IReadOnlyList<GachaItemMaster> pool)
    {
        double all = pool.Sum(entry => entry.Weight);
        return pool.SelectMany(entry => entry.Rewards, (entry, reward) => (reward.ItemCode, entry.Weight))
            .GroupBy(entry => entry.ItemCode)
            .ToDictionary(entries => entries.Key, entries => entries.Sum(entry => entry.Weight) / all);
    }

    /// <summary>
    /// Half of them pay best. With the first of each chapter among them, some are open to every player; those that the way to the best
    /// begins with come before others. The order stays.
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

    /// <summary>What pays worst is where a fair begins: a newcomer can go there at once.</summary>
    static IEnumerable<T> BestAndFirst<T>(IEnumerable<T> places) => places.Take(MostOfAFair - 1).Union(places.TakeLast(1));

    /// <summary>The quests that a player can be sent to. Nobody chooses a tower's floor, and contests have ways in of their own.</summary>
    /// <returns>Those that stay, and those of fairs and outings with their category.</returns>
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
