namespace Tarvo.Model;

/// <summary>The events that currently affect a quest.</summary>
/// <param name="Extensions">The enemies and drops that they add to it.</param>
public sealed record QuestEvents(IReadOnlyList<EventSectionMaster> Sections, IReadOnlyList<ContentsQuestExtendMaster> Extensions)
{
    public static readonly QuestEvents None = new([], []);
}
