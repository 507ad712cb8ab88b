namespace Tarvo.Server.State;

/// <summary>The party that gains perk points, and the perks of every unit that has ever been in it.</summary>
public sealed class PerksSection
{
    public const int Places = 5;

    /// <summary>Unit 0 is an empty place. The list is empty until the player first opens the party.</summary>
    public List<PerkPartyUnitDTO> Party { get; set; } = [];

    public Dictionary<long, List<PerkLevelDTO>> Levels { get; set; } = [];
}
