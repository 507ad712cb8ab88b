namespace Tarvo.Model;

/// <summary>Pauses a timeline until the player taps. The screen around it checks here whether it waits for a tap.</summary>
public sealed class WaitClickModel
{
    readonly ReactiveProperty<bool> _isPause = new(false);
    TimelinePlayer? _activeDirector;
    SceneObject? _resumeActionTarget;
    string _resumeActionName = "";
    SceneObject? _resumeActionTarget2;
    string _resumeActionName2 = "";

    public bool IsPause => _isPause.Value;
    public Observable<bool> IsPauseObservable => _isPause;

    public void Pause(TimelinePlayer? director) => Pause(director, null, "", null, "", null, "");

    /// <summary>Ignored during another pause. Each target is activated and gets its action as a message.</summary>
    public void Pause(
        TimelinePlayer? director,
        SceneObject? pauseActionTarget,
        string pauseActionName,
        SceneObject? resumeActionTarget,
        string resumeActionName,
        SceneObject? resumeActionTarget2,
        string resumeActionName2
    )
    {
        if (IsPause)
            return;
        _activeDirector = director;
        (_resumeActionTarget, _resumeActionName) = (resumeActionTarget, resumeActionName);
        (_resumeActionTarget2, _resumeActionName2) = (resumeActionTarget2, resumeActionName2);
        _isPause.Value = true;
        if (TrySetSpeed(0))
            Tell(pauseActionTarget, pauseActionName);
    }

    public void Resume()
    {
        if (!IsPause)
            return;
        _isPause.Value = false;
        if (!TrySetSpeed(1))
            return;
        Tell(_resumeActionTarget, _resumeActionName);
        Tell(_resumeActionTarget2, _resumeActionName2);
    }

    /// <summary>Ends the wait but doesn't resume the timeline: the caller that skips it moves it.</summary>
    public void ForceSkip() => _isPause.Value = false;

    public void Reset()
    {
        _activeDirector = null;
        _isPause.Value = false;
    }

    bool TrySetSpeed(float speed)
    {
        if (_activeDirector is not { IsGone: false, IsPlaying: true } director)
            return false;
        director.Speed = speed;
        return true;
    }

    static void Tell(SceneObject? target, string operation)
    {
        if (target is not { IsGone: false })
            return;
        target.Active = true;
        target.SendMessage(operation);
    }
}
