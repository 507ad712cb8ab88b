namespace Tarvo.Data.DTO;

/// <summary>The player's side.</summary>
public sealed class BattlePartyDTO : Record
{
    public IReadOnlyList<BattlePlayerUnitDTO> BattleUnits { get; init; } = [];
    public IReadOnlyList<BattleSealDTO> BattleSeals { get; init; } = [];

    /// <summary>Battle indexes of the units listed for their special ability.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityUnitIndexes { get; set; } = [];

    /// <summary>Battle indexes of the units that wait for it.</summary>
    public IReadOnlyList<int> SpecialActiveAbilityWaitUnitIndexes { get; set; } = [];
}
