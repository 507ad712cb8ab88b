namespace Tarvo.Data;

/// <summary>Asks a unit of a staged battle for an animation.</summary>
public sealed class DirectionBattlePlayAnimationData
{
    public bool IsEnemy { get; set; }
    public int PositionIndex { get; set; }
    public PartyEnum.PARTY_INDEX PartyIndex { get; set; }
    public PartyEnum.POSITION_INDEX PartyPositionIndex { get; set; }
    public DirectionBattleEnum.AnimationKind AnimationKind { get; set; }
}
