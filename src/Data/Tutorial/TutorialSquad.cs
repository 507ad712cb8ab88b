/*
 * Groups the units of one squad within a TutorialPartyFormation.
 */
namespace Tarvo.Data;

public sealed class TutorialSquad : Record
{
    public int Index { get; init; }
    public int LeaderIndex { get; init; }
    public IReadOnlyList<TutorialSquadUnit> SquadUnits { get; init; } = [];
}
