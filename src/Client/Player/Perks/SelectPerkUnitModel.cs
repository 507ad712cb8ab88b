namespace Tarvo.Model;

/// <summary>The slot of the perk party that is being edited, and its unit.</summary>
public sealed class SelectPerkUnitModel(int index, UnitDTO? unitDTO)
{
    public int Index { get; set; } = index;
    public UnitDTO? UnitDTO { get; set; } = unitDTO;

    public bool IsSelecting(int index) => index == Index;
}
