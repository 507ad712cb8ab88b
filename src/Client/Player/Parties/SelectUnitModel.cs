namespace Tarvo.Model;

/// <summary>The place of a party that is being edited, and who stands there.</summary>
public sealed class SelectUnitModel(int partyIndex, int positionIndex, UnitDTO? unitDTO)
{
    public int PartyIndex { get; set; } = partyIndex;
    public int PositionIndex { get; set; } = positionIndex;
    public UnitDTO? UnitDTO { get; set; } = unitDTO;

    public bool IsSelecting(int partyIndex, int positionIndex) => PartyIndex == partyIndex && PositionIndex == positionIndex;
}
