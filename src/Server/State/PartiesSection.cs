namespace Tarvo.Server.State;

/// <summary>The parties as the player left them, and saved formations and decks.</summary>
public sealed class PartiesSection
{
    /// <summary>The key of the party for an all-out battle from the second one on.</summary>
    public const string Later = "all_out_battle_later";

    /// <summary>The current parties by kind of content, and those that were set aside for other rules, under codes of their own.</summary>
    public Dictionary<string, PartyDTO> Parties { get; set; } = [];

    /// <summary>Shared by formations and decks.</summary>
    public long LastPresetID { get; set; }
    public List<PartyPresetDTO> Formations { get; set; } = [];
    public List<PartyDeckPresetDTO> Decks { get; set; } = [];
}
