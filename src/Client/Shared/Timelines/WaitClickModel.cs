using Mirel.Engine;
using R3;

namespace Tarvo.Model;

/// <summary>A timeline stands still until the player taps. The screen around it asks here whether a tap is waited for.</summary>
public sealed class WaitClickModel
{
    readonly ReactiveProperty<bool> _isPause = new(false);
    TimelinePlayer? _activeDirector;
    Action? _resumed;

    public bool IsPause => _isPause.Value;
    public Observable<bool> IsPauseObservable => _isPause;

    /// <summary>Does nothing while another pause lasts.</summary>
    /// <param name="paused">What shows that a tap is waited for.</param>
    public void Pause(TimelinePlayer? director, Action? paused = null, Action? resumed = null)
    {
        if (IsPause)
            return;
        (_activeDirector, _resumed) = (director, resumed);
        _isPause.Value = true;
        if (director is not { IsGone: false })
            return;
        director.Speed = 0;
        paused?.Invoke();
    }

    public void Resume()
    {
        if (!IsPause)
            return;
        _isPause.Value = false;
        if (_activeDirector is not { IsGone: false } director)
            return;
        director.Speed = 1;
        _resumed?.Invoke();
    }

    /// <summary>Nothing is waited for any more; whoever skips moves the timeline itself.</summary>
    public void ForceSkip() => _isPause.Value = false;

    public void Reset()
    {
        _activeDirector = null;
        _isPause.Value = false;
    }
}
