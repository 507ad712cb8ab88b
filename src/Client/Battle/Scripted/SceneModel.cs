using Mirel.Engine;
using Tarvo.Data;

namespace Tarvo.Model.DirectionBattle;

/// <summary>What the script of a staged battle asks of the stage, and of whoever leads a new player through it.</summary>
public sealed class SceneModel
{
    public Signal<string> PlayUIAnimationCommand { get; } = new();
    public Signal<DirectionBattlePlayMotionData> PlayUnitMotionCommand { get; } = new();
    public Signal<DirectionBattlePlayAnimationData> PlayUnitAnimationCommand { get; } = new();

    /// <summary>There is something to say. The script waits until a tap lets it go on; with nobody to speak it doesn't stop.</summary>
    public Signal TalkCommand { get; } = new();

    /// <summary>The script is over; with nobody to lead on, the way is home.</summary>
    public Signal EndCommand { get; } = new();

    public void PlayUIAnimation(string stateName) => PlayUIAnimationCommand.Send(stateName);

    public void PlayUnitMotion(DirectionBattlePlayMotionData motionData) => PlayUnitMotionCommand.Send(motionData);

    public void PlayUnitAnimation(DirectionBattlePlayAnimationData animationData) => PlayUnitAnimationCommand.Send(animationData);
}
