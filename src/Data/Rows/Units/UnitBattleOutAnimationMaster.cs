namespace Tarvo.Data.Master;

/// <summary>Played when the unit leaves the battle.</summary>
public sealed class UnitBattleOutAnimationMaster : UnitBattleAnimationMaster;
