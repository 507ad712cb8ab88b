/*
 * Reads gems, items, units and perk party units from the response's user data; each is null if its
 * part is absent.
 */
namespace Tarvo.Data.DTO;

/// <summary>The units that receive perks.</summary>
public sealed class PerkGrantPartyResponseDTO : ResponseBaseDTO
{
    public GemDTO? Gem => UserDataDTO?.Gem;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    public IReadOnlyList<UnitDTO>? Units => UserDataDTO?.Units;
    public IReadOnlyList<PerkGrantUnitDTO>? PerkPartyUnits => UserDataDTO?.PerkPartyUnits;
}
