namespace Tarvo.Data;

/// <summary>A request for a motion of a unit in a staged battle.</summary>
public sealed class DirectionBattlePlayMotionData
{
    public bool IsEnemy { get; set; }
    public int PositionIndex { get; set; }
    public PartyEnum.PARTY_INDEX PartyIndex { get; set; }
    public PartyEnum.POSITION_INDEX PartyPositionIndex { get; set; }
    public SDMotionEnum.MOTION_NAME MotionKind { get; set; }
    public bool TransitionWaitMotionFromEndMotion { get; set; }
}
