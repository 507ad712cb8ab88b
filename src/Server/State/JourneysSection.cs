namespace Tarvo.Server.State;

/// <summary>The journeys on offer and under way.</summary>
public sealed class JourneysSection
{
    public List<JourneyDTO> Journeys { get; set; } = [];
    public long LastID { get; set; }
}
