namespace Tarvo.Data.DTO;

/// <summary>A unit in battle; messages name it by its battle index.</summary>
public abstract class BattleUnitDTO : Record
{
    public int BattleIndex { get; init; }
    public int PositionIndex { get; init; }
    public int MaxHp { get; set; }

    /// <summary>-1 until somebody tells: the unit is unhurt.</summary>
    public int RealHp { get; set; } = -1;

    /// <summary>The damage taken while a buff was on, by the ability that gave it.</summary>
    [JsonIgnore]
    public Dictionary<string, List<int>> DamageInfos { get; } = [];
}
