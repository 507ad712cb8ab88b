namespace Tarvo.Data.DTO;

/// <summary>The stored parties.</summary>
public sealed class PartyPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyPresetDTO> PartyPresets => UserDataDTO?.PartyPresets ?? [];
}

/// <summary>The stored decks.</summary>
public sealed class PartyDeckPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets => UserDataDTO?.DeckPresets ?? [];
}
