namespace Tarvo.Data.Master;

/// <summary>Played on the result screen.</summary>
public sealed class UnitBattleResultAnimationMaster : UnitBattleAnimationMaster;
