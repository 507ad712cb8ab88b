/*
 * Gives access to the perk table in a response's master data, or null if there is none.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The table of perks.</summary>
public sealed class PerkDTO : ResponseBaseDTO
{
    public IReadOnlyList<PerkTableMaster>? PerkTableMasters => NotPreservationMaster?.PerkTableMasters;
}
