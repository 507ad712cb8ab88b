namespace Tarvo.Data.DTO;

/// <summary>The start of a battle: its server, the player's party and all enemies.</summary>
public sealed class BattleStartDTO : Record
{
    public BattleDTO Battle { get; init; } = new();
    public BattlePartyDTO BattleParty { get; init; } = new();
    public IReadOnlyList<BattleEnemyUnitDTO> Enemies { get; init; } = [];
}
