namespace Tarvo.Server.State;

/// <summary>The parties as the player left them, by the kind of content they are for, and saved formations and decks.</summary>
public sealed class PartiesSection
{
    public Dictionary<string, PartyDTO> Parties { get; set; } = [];

    /// <summary>What the parties of the all-out battle under way have used up.</summary>
    public List<long> SpentUnits { get; set; } = [];
    public List<long> SpentSeals { get; set; } = [];

    /// <summary>The party's units that are on the field now.</summary>
    public List<long> SentUnits { get; set; } = [];
    public List<long> SentSeals { get; set; } = [];

    /// <summary>Counts formations and decks alike.</summary>
    public long LastPresetID { get; set; }
    public List<PartyPresetDTO> Formations { get; set; } = [];
    public List<PartyDeckPresetDTO> Decks { get; set; } = [];
}
