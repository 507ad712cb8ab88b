/*
 * Describes one action of one figure and sends it through the scene model when the timeline enters
 * it. UnitSDTrack builds these records by copying one that identifies the figure, so the
 * identifying values stay the same while the action changes from clip to clip.
 */
using Tarvo.Model.DirectionBattle;
using static Tarvo.Data.Enum.Share.SDMotionEnum;
using static Tarvo.Data.Enum.Shared.DirectionBattleEnum;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Makes a figure in a staged battle play a motion or come in.</summary>
public sealed record UnitSDBehaviour(SceneModel SceneModel) : TimelineBehaviour
{
    public bool IsEnemy { get; init; }

    /// <summary>For an enemy.</summary>
    public int PositionIndex { get; init; }
    public PartyEnum.PARTY_INDEX PartyIndex { get; init; }
    public PartyEnum.POSITION_INDEX PlayerPartyPositionIndex { get; init; }

    /// <summary>Whether to play a motion and not an animation.</summary>
    public bool PlayMotion { get; init; }
    /// <summary>
    /// Passed on with a motion, and without effect on an animation.
    /// </summary>
    public bool TransitionWaitMotionFromEndMotion { get; init; }
    public MOTION_NAME MotionKind { get; init; }
    /// <summary>
    /// Counts only if PlayMotion is false; NONE then means that nothing is sent.
    /// </summary>
    public AnimationKind AnimationKind { get; init; }

    public override void OnEntered()
    {
        // PlayMotion is tested first, so a copy that still carries an AnimationKind plays its
        // motion. MoveIn on the track sets PlayMotion to false and the kind to MOVE_IN, which
        // leads to the second branch.
        if (PlayMotion)
            SceneModel.PlayUnitMotion(
                new()
                {
                    IsEnemy = IsEnemy,
                    PositionIndex = PositionIndex,
                    PartyIndex = PartyIndex,
                    PartyPositionIndex = PlayerPartyPositionIndex,
                    MotionKind = MotionKind,
                    TransitionWaitMotionFromEndMotion = TransitionWaitMotionFromEndMotion,
                }
            );
        else if (AnimationKind != AnimationKind.NONE)
            SceneModel.PlayUnitAnimation(
                new()
                {
                    IsEnemy = IsEnemy,
                    PositionIndex = PositionIndex,
                    PartyIndex = PartyIndex,
                    PartyPositionIndex = PlayerPartyPositionIndex,
                    AnimationKind = AnimationKind,
                }
            );
    }
}
