/*
 * Builds one lookup row for each item marked IsReverseLookup. Conclude gathers the sources by item
 * code from the quest, box and stage tables, then joins them for each item. It works from rows
 * that are already there, so it must run after the contents that add them; Fill has nothing to do.
 */
namespace Tarvo.Server.Content;

/// <summary>Tells where to get what a player misses: it follows from everything that quests, star boxes, treasures and draws give.</summary>
sealed class WhereContent : IContent
{
    /// <summary>A longer list helps nobody.</summary>
    const int MostQuests = 12;

    public void Fill(Tables tables) { }

    public void Conclude(Tables tables)
    {
        // What pays best comes first. Fairs end, and nobody chooses a tower's floor, so neither counts.
        var lasting = tables
            .Rows<QuestMaster>()
            .Where(quest => quest.EndAtText.Length == 0 && quest.QuestType != QuestEnum.TYPE.Tower)
            .Select(quest => quest.Code)
            .ToHashSet();
        // Drops and clear rewards get the same shape, so that they can be sorted as one list.
        var drops = tables.Rows<QuestDropItemMaster>().Select(drop => (drop.ItemCode, drop.QuestCode, drop.ItemAmount, IsFirst: false));
        var rewards = tables
            .Rows<QuestClearRewardMaster>()
            .Select(reward => (reward.ItemCode, reward.QuestCode, reward.ItemAmount, IsFirst: reward.FirstOnlyFlag));
        // False sorts before true, so repeatable sources come before first-clear rewards, and
        // larger amounts first within each: drops of 3 and 5 and a first reward of 50 give 5, 3,
        // 50. A lookup keeps this order and yields an empty sequence for an item without sources.
        var quests = drops
            .Concat(rewards)
            .Where(place => lasting.Contains(place.QuestCode))
            .OrderBy(place => place.IsFirst)
            .ThenByDescending(place => place.ItemAmount)
            .ToLookup(place => place.ItemCode);
        var boxes = tables.Rows<QuestGroupAchievementRewardMaster>().ToLookup(reward => reward.ItemCode);
        // Every box reward must name an achievement in this dictionary, or the indexer below
        // throws once its item is listed.
        var groups = tables.Rows<QuestGroupAchievementMaster>().ToDictionary(box => box.Code, box => box.QuestGroupCode);
        var treasures = tables.Rows<QuestStageRewardMaster>().ToLookup(reward => reward.ItemCode);
        // Throws if the draw open to everybody hasn't been added.
        var draws = tables.Rows<GachaMaster>().First(gacha => gacha.Code == GachaContent.Everybody);

        // DistinctBy keeps a quest's first entry, so one that both drops an item and rewards it
        // counts as a drop. The limit comes after that, and what it cuts off is first-clear
        // rewards and small amounts. Boxes and treasures are neither limited nor checked for
        // lasting quests.
        foreach (var item in tables.Rows<ItemMaster>().Where(item => item.IsReverseLookup).ToList())
            tables.Add(
                new ReverseLookupMaster
                {
                    ItemCode = item.Code,
                    QuestInfos =
                    [
                        .. quests[item.Code]
                            .DistinctBy(place => place.QuestCode)
                            .Take(MostQuests)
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
                    SealGachaInfos = item.KindCode.Length == 0 ? [] : [new() { Code = draws.Code, Name = draws.Name }],
                }
            );
    }
}
