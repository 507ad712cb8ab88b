using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Animates a speaker's figure, even while a battle is paused.</summary>
public sealed class TutorialSDView : BaseView
{
    ChipController? _chipController;
    string? _motionName;

    public Signal IsPrevMotionEndCommand { get; } = new();

    /// <summary>Takes over a figure, which stays idle until it gets a motion.</summary>
    public void AddChipController(SceneObject figure)
    {
        (_chipController, _motionName) = (figure.Add(new ChipController()), null);
        _chipController.Initialize();
        PlayDefaultMotion();
    }

    /// <summary>Called when the figure has been removed.</summary>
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
