namespace Tarvo.Model;

/// <summary>The events that matter to a quest today.</summary>
/// <param name="Extensions">What they add to it.</param>
public sealed record QuestEvents(IReadOnlyList<EventSectionMaster> Sections, IReadOnlyList<ContentsQuestExtendMaster> Extensions)
{
    public static readonly QuestEvents None = new([], []);
}
