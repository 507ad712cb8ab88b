/*
 * Places a unit, by its code, in a TutorialSquad.
 */
namespace Tarvo.Data;

public sealed class TutorialSquadUnit : Record
{
    public string UnitCode { get; init; } = "";
    public int Index { get; init; }
}
