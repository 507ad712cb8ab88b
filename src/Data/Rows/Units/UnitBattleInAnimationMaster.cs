namespace Tarvo.Data.Master;

/// <summary>Played when the unit enters the battle.</summary>
public sealed class UnitBattleInAnimationMaster : UnitBattleAnimationMaster;
