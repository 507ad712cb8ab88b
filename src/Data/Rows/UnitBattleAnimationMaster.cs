namespace Tarvo.Data.Master;

/// <summary>An animation that a unit plays at a certain moment of a battle.</summary>
public abstract class UnitBattleAnimationMaster : Record
{
    public string UnitCode { get; init; } = "";
    public string Name { get; init; } = "";
    public int DelayMin { get; init; }
    public int DelayMax { get; init; }
    public int SpeedMin { get; init; }
    public int SpeedMax { get; init; }
}

/// <summary>Played when the unit enters the battle.</summary>
public sealed class UnitBattleInAnimationMaster : UnitBattleAnimationMaster;

/// <summary>Played when the unit leaves the battle.</summary>
public sealed class UnitBattleOutAnimationMaster : UnitBattleAnimationMaster;

/// <summary>Played on the result screen.</summary>
public sealed class UnitBattleResultAnimationMaster : UnitBattleAnimationMaster;
