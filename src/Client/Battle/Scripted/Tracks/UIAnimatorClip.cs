/*
 * Wraps a UI animation as a timeline clip, handing out the template itself and not a copy.
 */
namespace Tarvo.Presenter.DirectionBattle;

public sealed class UIAnimatorClip(float start, UIAnimatorBehaviour template) : TrackClip(start, 0)
{
    public override string DisplayName => template.StateName;

    public override TimelineBehaviour CreateBehaviour(TimelineTrack track) => template;
}
