namespace Tarvo.Data.DTO;

/// <summary>The perk party as the player edits and sends it.</summary>
public sealed class PerkGrantPartyDTO : Record
{
    public PerkGrantPartyDTO() { }

    public PerkGrantPartyDTO(List<PerkPartyUnitDTO> perk_grant_units) => PerkGrantUnits = perk_grant_units;

    public List<PerkPartyUnitDTO> PerkGrantUnits { get; set; } = [];

    public void UpdateUnitID(int index, long unitID)
    {
        PerkPartyUnitDTO unit = new(index, unitID);
        var slot = PerkGrantUnits.FindIndex(other => other.Index == index);
        if (slot >= 0)
            PerkGrantUnits[slot] = unit;
        else
            PerkGrantUnits.Add(unit);
    }
}

/// <summary>A slot of the perk party; unit 0 leaves it empty.</summary>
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
