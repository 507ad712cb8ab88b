/*
 * Turns calls from the timeline's behaviours into signals, so that the behaviours need no
 * reference to the presenters that move the figures. It keeps no state of its own and checks
 * nothing: what a behaviour passes in is sent unchanged.
 */
namespace Tarvo.Model.DirectionBattle;

/// <summary>Passes the commands of a staged battle's script on to the stage.</summary>
public sealed class SceneModel
{
    public Signal<string> PlayUIAnimationCommand { get; } = new();
    public Signal<DirectionBattlePlayMotionData> PlayUnitMotionCommand { get; } = new();
    public Signal<DirectionBattlePlayAnimationData> PlayUnitAnimationCommand { get; } = new();

    public void PlayUIAnimation(string stateName) => PlayUIAnimationCommand.Send(stateName);

    public void PlayUnitMotion(DirectionBattlePlayMotionData motionData) => PlayUnitMotionCommand.Send(motionData);

    public void PlayUnitAnimation(DirectionBattlePlayAnimationData animationData) => PlayUnitAnimationCommand.Send(animationData);
}
