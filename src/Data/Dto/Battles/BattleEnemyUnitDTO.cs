/*
 * Extends the common battle unit with an enemy's code, name and wave.
 */
namespace Tarvo.Data.DTO;

public sealed class BattleEnemyUnitDTO : BattleUnitDTO
{
    public string EnemyUnitCode { get; init; } = "";
    public string Name { get; init; } = "";
    public int Wave { get; init; }
}
