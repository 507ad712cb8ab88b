/*
 * Wraps a figure's action as a timeline clip and labels it with the animation's name, or with the
 * motion's if the animation is NONE.
 */
using static Tarvo.Data.Enum.Shared.DirectionBattleEnum;

namespace Tarvo.Presenter.DirectionBattle;

public sealed class UnitSDClip(float start, UnitSDBehaviour template) : TrackClip(start, 0)
{
    public override string DisplayName =>
        template.AnimationKind != AnimationKind.NONE ? $"{template.AnimationKind}" : $"{template.MotionKind}";

    public override TimelineBehaviour CreateBehaviour(TimelineTrack track) => template;
}
