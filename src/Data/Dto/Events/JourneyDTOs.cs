/*
 * Gives the journeys and gems of a response; the journeys may be null.
 */
namespace Tarvo.Data.DTO;

public sealed class JourneyDTOs : ResponseBaseDTO
{
    public IReadOnlyList<JourneyDTO>? Journeys => UserDataDTO?.Journeys;
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}
