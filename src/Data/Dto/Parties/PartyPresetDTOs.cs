namespace Tarvo.Data.DTO;

/// <summary>The stored parties.</summary>
public sealed class PartyPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyPresetDTO> PartyPresets => UserDataDTO?.PartyPresets ?? [];
}
