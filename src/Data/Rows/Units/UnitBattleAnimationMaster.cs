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
