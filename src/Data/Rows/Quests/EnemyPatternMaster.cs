namespace Tarvo.Data.Master;

/// <summary>An ability that an enemy uses.</summary>
public sealed class EnemyPatternMaster : Record
{
    public string EnemyUnitCode { get; init; } = "";
    public string ActiveAbilityCode { get; init; } = "";
}
