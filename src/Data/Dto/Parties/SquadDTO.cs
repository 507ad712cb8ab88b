/*
 * Keeps a squad's units and its leader's position, and finds a unit by its Index value, not by its
 * place in the list.
 */
namespace Tarvo.Data.DTO;

/// <summary>A squad of four positions, one of which is the leader's.</summary>
public sealed class SquadDTO : Record
{
    public SquadDTO() { }

    public SquadDTO(int index, int leaderIndex, List<SquadUnitDTO> squadUnits)
    {
        Index = index;
        LeaderIndex = leaderIndex;
        SquadUnits = squadUnits;
    }

    public int Index { get; set; }
    public int LeaderIndex { get; set; }
    public List<SquadUnitDTO> SquadUnits { get; set; } = [];

    public SquadUnitDTO? GetUnit(int index) => SquadUnits.Find(unit => unit.Index == index);

    /// <summary>
    /// Throws if no unit has this index, whereas GetUnit returns null.
    /// </summary>
    public void UpdateUnitID(int positionIndex, long unitID) => SquadUnits.First(unit => unit.Index == positionIndex).UpdateUnitID(unitID);

    public void UpdateLeaderIndex(int index) => LeaderIndex = index;

    /// <summary>
    /// Empties the positions but keeps their entries and LeaderIndex.
    /// </summary>
    public void ResetUnits() => SquadUnits.ForEach(unit => unit.UpdateUnitID(0));
}
