/*
 * Sends its state name through the scene model when the timeline enters it.
 */
using Tarvo.Model.DirectionBattle;

namespace Tarvo.Presenter.DirectionBattle;

public sealed record UIAnimatorBehaviour(SceneModel SceneModel, string StateName) : TimelineBehaviour
{
    public override void OnEntered() => SceneModel.PlayUIAnimation(StateName);
}
