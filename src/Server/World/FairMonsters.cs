using Tarvo.Server.Api;

namespace Tarvo.Server.World;

/// <summary>Monsters that come over from an open fair into other quests, and what they leave there.</summary>
static class FairMonsters
{
    /// <summary>Bosses fight without them.</summary>
    public static IEnumerable<ContentsQuestExtendMaster> FairMonstersIn(this Call call, QuestMaster quest) =>
        quest.IsBoss || call.World.CategoryOf(quest) is not { } category
            ? []
            : call
                .World.Rows<ContentsQuestExtendMaster>()
                .Where(row =>
                    row.QuestKinds.Contains((int)quest.QuestType)
                    && row.QuestCategories.Contains((int)category.Category)
                    && call.Moment.IsWithin(row.BeginningAt, row.EndAt)
                );
}
