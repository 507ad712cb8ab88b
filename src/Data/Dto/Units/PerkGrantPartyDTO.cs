/*
 * Holds the perk party as a list of slots, in which an entry's place may differ from its index.
 */
namespace Tarvo.Data.DTO;

/// <summary>The perk party, as the player edits and the client sends it.</summary>
public sealed class PerkGrantPartyDTO : Record
{
    public PerkGrantPartyDTO() { }

    public PerkGrantPartyDTO(List<PerkPartyUnitDTO> perk_grant_units) => PerkGrantUnits = perk_grant_units;

    public List<PerkPartyUnitDTO> PerkGrantUnits { get; set; } = [];

    /// <summary>
    /// Replaces the first entry with this index or appends one, so id 0 empties a slot without
    /// removing it.
    /// </summary>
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
