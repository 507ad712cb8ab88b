using Tarvo.Server.Calls;

namespace Tarvo.Server.World;

/// <summary>Monsters of an open fair that also appear in other quests, and what they drop there.</summary>
static class FairMonsters
{
    public static IEnumerable<ContentsQuestExtendMaster> FairMonstersIn(this Call call, QuestMaster quest) =>
        call.World.CategoryOf(quest) is { } category && category.IsOpenToEvents(quest)
            ? call
                .World.Rows<ContentsQuestExtendMaster>()
                .Where(row => row.IsFor(quest, category) && call.Moment.IsWithin(row.BeginningAt, row.EndAt))
            : [];
}
