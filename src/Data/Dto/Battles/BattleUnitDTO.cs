namespace Tarvo.Data.DTO;

/// <summary>A unit in battle. Messages identify it by its battle index.</summary>
public abstract class BattleUnitDTO : Record
{
    public int BattleIndex { get; init; }
    public int PositionIndex { get; init; }
    public int MaxHp { get; set; }

    /// <summary>-1 until it is set, which means full health.</summary>
    public int RealHp { get; set; } = -1;

    /// <summary>The damage taken during a buff, by the code of the ability that gave it.</summary>
    [JsonIgnore]
    public Dictionary<string, List<int>> DamageInfos { get; } = [];
}
