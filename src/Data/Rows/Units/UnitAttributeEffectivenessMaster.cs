namespace Tarvo.Data.Master;

/// <summary>The damage multiplier of one element against another.</summary>
public sealed class UnitAttributeEffectivenessMaster : Record
{
    public string Code { get; init; } = "";

    /// <summary>Whose attacks it applies to: the player's, the enemy's or both.</summary>
    public UnitEnum.UNIT_TYPE UnitType { get; init; }

    public UnitEnum.ELEMENT OwnAttributeKind { get; init; }
    public UnitEnum.ELEMENT TargetAttributeKind { get; init; }
    public float DamageMultiplier { get; init; }
}
