namespace Tarvo.Server.State;

/// <summary>The parties as the player left them, by the kind of content they are for, and saved formations and decks.</summary>
public sealed class PartiesSection
{
    public Dictionary<string, PartyDTO> Parties { get; set; } = [];

    /// <summary>Counts formations and decks alike.</summary>
    public long LastPresetID { get; set; }
    public List<PartyPresetDTO> Formations { get; set; } = [];
    public List<PartyDeckPresetDTO> Decks { get; set; } = [];
}
