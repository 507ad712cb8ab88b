namespace Tarvo.Data.DTO;

/// <summary>A battle that begins: its server, the player's party and all enemies.</summary>
public sealed class BattleStartDTO : Record
{
    public BattleDTO Battle { get; init; } = new();
    public BattlePartyDTO BattleParty { get; init; } = new();
    public IReadOnlyList<BattleEnemyUnitDTO> Enemies { get; init; } = [];
}
