namespace Tarvo.Server.State;

/// <summary>The parties as the player left them, by the kind of content they are for.</summary>
public sealed class PartiesSection
{
    public Dictionary<string, PartyDTO> Parties { get; set; } = [];
}
