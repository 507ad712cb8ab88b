namespace Tarvo.Data.DTO;

/// <summary>The journeys.</summary>
public sealed class JourneyDTOs : ResponseBaseDTO
{
    public IReadOnlyList<JourneyDTO>? Journeys => UserDataDTO?.Journeys;
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
