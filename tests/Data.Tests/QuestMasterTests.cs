/*
 * Checks two rules of the quest tables: how many tries a limit leaves, and which quests events may
 * change. Both tests build a single row and need no model around it.
 */
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

public sealed class QuestMasterTests
{
    /// <summary>
    /// A limit of 0 means no limit and gives null. Otherwise the clears are subtracted, in total or
    /// for the day: 3 - 2 = 1, 3 - 1 = 2, and 3 - 5 stops at 0.
    /// </summary>
    [Theory]
    [InlineData(QuestEnum.LIMIT_KIND.Default, 0, 5, 9, null)] // as often as the player likes
    [InlineData(QuestEnum.LIMIT_KIND.Daily, 0, 5, 9, null)]
    [InlineData(QuestEnum.LIMIT_KIND.Default, 3, 0, 2, 1)] // yesterday's victories count for good …
    [InlineData(QuestEnum.LIMIT_KIND.Daily, 3, 1, 9, 2)] // … or for that day only
    [InlineData(QuestEnum.LIMIT_KIND.Default, 1, 0, 1, 0)]
    [InlineData(QuestEnum.LIMIT_KIND.Daily, 3, 5, 9, 0)] // the limit has been lowered since
    public void A_limit_leaves_the_right_number_of_tries(QuestEnum.LIMIT_KIND kind, int limit, int today, int ever, int? left)
    {
        var quest = new QuestMaster { TryLimitKind = kind, TryLimitCount = limit };

        Assert.Equal(left, quest.TriesLeft(new() { DailyClearCount = today, TotalClearCount = ever }));
        // A player without a record of the quest has the whole limit left.
        Assert.Equal(limit > 0 ? limit : null, quest.TriesLeft(null));
    }

    [Theory]
    [InlineData(QuestEnum.CATEGORY.Main, false, true)]
    [InlineData(QuestEnum.CATEGORY.Main, true, false)]
    [InlineData(QuestEnum.CATEGORY.Event, true, true)] // an event changes its own bosses, too
    [InlineData(QuestEnum.CATEGORY.CampaignMap, false, false)]
    public void Events_change_only_the_quests_that_are_open_to_them(QuestEnum.CATEGORY category, bool isBoss, bool isOpen)
    {
        var quest = new QuestMaster { EnemyType = isBoss ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal };

        // The boss flag closes a quest only in some categories: it does in Main but not in Event,
        // while CampaignMap is closed even without a boss.
        Assert.Equal(isOpen, new QuestCategoryMaster { Category = category }.IsOpenToEvents(quest));
    }
}
