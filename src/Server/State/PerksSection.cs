namespace Tarvo.Server.State;

/// <summary>The party that gains perk points, and the perks of every unit that was ever in it.</summary>
public sealed class PerksSection
{
    public const int Places = 5;

    /// <summary>Unit 0 is an empty place. Without places the party has never been looked at.</summary>
    public List<PerkPartyUnitDTO> Party { get; set; } = [];

    public Dictionary<long, List<PerkLevelDTO>> Levels { get; set; } = [];
}
