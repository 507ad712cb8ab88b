namespace Tarvo.Data.DTO;

/// <summary>The stored decks.</summary>
public sealed class PartyDeckPresetDTOs : ResponseBaseDTO
{
    public IReadOnlyList<PartyDeckPresetDTO> DeckPresets => UserDataDTO?.DeckPresets ?? [];
}
