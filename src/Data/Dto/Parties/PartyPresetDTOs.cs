/*
 * Gives the response's party presets, or an empty list without any.
 */
namespace Tarvo.Data.DTO;

public sealed class PartyPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyPresetDTO> PartyPresets => UserDataDTO?.PartyPresets ?? [];
}
