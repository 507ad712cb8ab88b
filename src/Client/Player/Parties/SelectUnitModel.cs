namespace Tarvo.Model;

/// <summary>The place in a party that is being edited, and its unit.</summary>
public sealed class SelectUnitModel(int partyIndex, int positionIndex, UnitDTO? unitDTO)
{
    public int PartyIndex { get; set; } = partyIndex;
    public int PositionIndex { get; set; } = positionIndex;
    public UnitDTO? UnitDTO { get; set; } = unitDTO;

    public bool IsSelecting(int partyIndex, int positionIndex) => PartyIndex == partyIndex && PositionIndex == positionIndex;
}
