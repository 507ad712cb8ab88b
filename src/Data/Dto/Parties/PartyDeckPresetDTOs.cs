/*
 * Gives the response's deck presets, or an empty list without any.
 */
namespace Tarvo.Data.DTO;

public sealed class PartyDeckPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets => UserDataDTO?.DeckPresets ?? [];
}
