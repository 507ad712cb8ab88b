namespace Tarvo.Data.DTO;

/// <summary>The player's side.</summary>
public sealed class BattlePartyDTO : Record
{
    public IReadOnlyList<BattlePlayerUnitDTO> BattleUnits { get; init; } = [];
    public IReadOnlyList<BattleSealDTO> BattleSeals { get; init; } = [];

    /// <summary>Battle indexes of the units that the player can choose for a special ability.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityUnitIndexes { get; set; } = [];

    /// <summary>Battle indexes of the units that wait to take their place.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityWaitUnitIndexes { get; set; } = [];
}
