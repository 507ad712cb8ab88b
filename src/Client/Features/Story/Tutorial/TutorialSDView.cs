using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Moves the figure of somebody who talks, also while a battle stands still.</summary>
public sealed class TutorialSDView : BaseView
{
    ChipController? _chipController;
    string? _motionName;

    public Signal IsPrevMotionEndCommand { get; } = new();

    /// <summary>The figure waits until it is told a motion.</summary>
    public void AddChipController(SceneObject figure)
    {
        (_chipController, _motionName) = (figure.Add(new ChipController()), null);
        _chipController.Initialize();
        PlayDefaultMotion();
    }

    /// <summary>The figure was taken away.</summary>
    public void RemoveChipController()
    {
        _chipController = null;
        EndMotion();
    }

    public void PlayMotion(string motionName, bool loop, bool endAction)
    {
        if (_motionName != motionName)
            EndMotion();
        _motionName = motionName;
        _chipController?.Play(motionName, loop, endAction ? PlayDefaultMotion : null, notAffectedByTimeScale: true);
    }

    public void PlayDefaultMotion()
    {
        EndMotion();
        _chipController?.Play(_chipController.firstAnimName, loop: true, notAffectedByTimeScale: true);
    }

    void EndMotion()
    {
        if (_motionName is null)
            return;
        _motionName = null;
        IsPrevMotionEndCommand.Send();
    }
}
