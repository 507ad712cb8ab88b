using static Tarvo.Data.Enum.Share.SDMotionEnum;
using static Tarvo.Data.Enum.Shared.DirectionBattleEnum;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Everything that one figure does.</summary>
/// <param name="who">Identifies the figure. Every clip begins as a copy of it.</param>
public sealed class UnitSDTrack(UnitSDBehaviour who) : TimelineTrack
{
    public UnitSDTrack MoveIn(float time) => With(time, who with { PlayMotion = false, AnimationKind = AnimationKind.MOVE_IN });

    /// <summary>The figure waits afterwards, unless it has fallen.</summary>
    public UnitSDTrack Motion(float time, MOTION_NAME motion) =>
        With(time, who with { PlayMotion = true, MotionKind = motion, TransitionWaitMotionFromEndMotion = motion != MOTION_NAME.DEAD });

    public UnitSDTrack With(float time, UnitSDBehaviour behaviour)
    {
        Add(new UnitSDClip(time, behaviour));
        return this;
    }
}
