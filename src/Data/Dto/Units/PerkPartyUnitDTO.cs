namespace Tarvo.Data.DTO;

/// <summary>A slot of the perk party. Unit id 0 means that it is empty.</summary>
public sealed class PerkPartyUnitDTO : Record
{
    public PerkPartyUnitDTO() { }

    public PerkPartyUnitDTO(int index, long unit_id)
    {
        Index = index;
        UnitId = unit_id;
    }

    public int Index { get; set; }
    public long UnitId { get; set; }
}
