using Tarvo.Model;

namespace Tarvo.Core;

/// <summary>Pauses the timeline at the end of its clip. Notifies the named objects of the scene when the wait begins and ends.</summary>
public sealed record WaitClickBehaviour : TimelineBehaviour
{
    WaitClickModel? _model;
    bool _clipPlayed;
    bool _pauseScheduled;

    public bool HasToPause { get; init; }
    public string PauseTargetObjectName { get; init; } = "";
    public string PauseSendMessage { get; init; } = "";
    public string ResumeTargetObjectName { get; init; } = "";
    public string ResumeSendMessage { get; init; } = "";
    public string ResumeTargetObjectName2 { get; init; } = "";
    public string ResumeSendMessage2 { get; init; } = "";

    WaitClickModel Model => _model ??= Stage.Current.Shared.Get<WaitClickModel>();

    public override void OnFrame()
    {
        _pauseScheduled |= !_clipPlayed && HasToPause;
        _clipPlayed = true;
    }

    public override void OnLeft()
    {
        var pauses = _pauseScheduled;
        _pauseScheduled = _clipPlayed = false;
        if (pauses)
            Model.Pause(
                Director,
                Find(PauseTargetObjectName),
                PauseSendMessage,
                Find(ResumeTargetObjectName),
                ResumeSendMessage,
                Find(ResumeTargetObjectName2),
                ResumeSendMessage2
            );
    }

    /// <summary>Ends the wait for a tap if the timeline is destroyed.</summary>
    public override void OnDestroyed() => Model.ForceSkip();

    SceneObject? Find(string name) => name.Length == 0 ? null : Director?.Object.Scene?.Find(name);
}
