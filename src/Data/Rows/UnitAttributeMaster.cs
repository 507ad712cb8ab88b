namespace Tarvo.Data.Master;

/// <summary>An element's display name.</summary>
public sealed class UnitAttributeMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public UnitEnum.ELEMENT Kind { get; init; }
}

/// <summary>How much more or less one element hurts another.</summary>
public sealed class UnitAttributeEffectivenessMaster : Record
{
    public string Code { get; init; } = "";

    /// <summary>Whose attacks it holds for: the player's, the enemy's or both.</summary>
    public UnitEnum.UNIT_TYPE UnitType { get; init; }

    public UnitEnum.ELEMENT OwnAttributeKind { get; init; }
    public UnitEnum.ELEMENT TargetAttributeKind { get; init; }
    public float DamageMultiplier { get; init; }
}
