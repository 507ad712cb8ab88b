namespace Tarvo.Data;

/// <summary>A request for an animation of a unit in a staged battle.</summary>
public sealed class DirectionBattlePlayAnimationData
{
    public bool IsEnemy { get; set; }
    public int PositionIndex { get; set; }
    public PartyEnum.PARTY_INDEX PartyIndex { get; set; }
    public PartyEnum.POSITION_INDEX PartyPositionIndex { get; set; }
    public DirectionBattleEnum.AnimationKind AnimationKind { get; set; }
}
