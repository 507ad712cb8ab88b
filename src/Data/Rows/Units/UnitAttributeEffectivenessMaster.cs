namespace Tarvo.Data.Master;

/// <summary>How much more or less one element hurts another.</summary>
public sealed class UnitAttributeEffectivenessMaster : Record
{
    public string Code { get; init; } = "";

    /// <summary>The attacks it holds for: the player's, the enemy's or both.</summary>
    public UnitEnum.UNIT_TYPE UnitType { get; init; }

    public UnitEnum.ELEMENT OwnAttributeKind { get; init; }
    public UnitEnum.ELEMENT TargetAttributeKind { get; init; }
    public float DamageMultiplier { get; init; }
}
