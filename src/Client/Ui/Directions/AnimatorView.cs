namespace Tarvo.View;

/// <summary>Plays the states of its object's animator. While the game is out of sight they stand still, and go on from there.</summary>
public sealed class AnimatorView : BaseView
{
    Animator _animator;
    int _layer;

    /// <summary>What the speed is to be again when the game is back; null while it isn't paused.</summary>
    float? _pausedSpeed;

    public AnimatorView(Animator animator)
    {
        _animator = animator;
        animator.Object.Add(this);
    }

    /// <summary>Plays on while the game is out of sight.</summary>
    public bool DisableApplicationPause { get; set; }

    /// <summary>What the clips can set off by number.</summary>
    public IReadOnlyList<Action?> AnimationEvents { get; init; } = [];

    /// <summary>"Layer.State" of each state that was left.</summary>
    public Observable<string> OnStateExitAsObservable => _animator.StateExited;

    /// <summary>How far the state is on the layer that was played last; beyond 1 once it is over.</summary>
    public float NormalizedTime => _animator.Current(_layer).Time;

    public void SetAnimator(Animator animator)
    {
        Resume();
        _animator = animator;
    }

    public void SetAnimatorSpeed(float speed)
    {
        if (_pausedSpeed is null)
            _animator.Speed = speed;
        else
            _pausedSpeed = speed;
    }

    public void PlayAnimation(string trigger)
    {
        _layer = 0;
        _animator.SetTrigger(trigger);
    }

    public void PlayAnimation(string trigger, bool value)
    {
        _layer = 0;
        _animator.SetBool(trigger, value);
    }

    public void PlayAnimationFromPosition(string stateName, int layer, float normalizedTime)
    {
        _layer = layer;
        _animator.Play(stateName, layer, normalizedTime);
    }

    /// <summary>Drops whatever was playing, on all layers.</summary>
    public void StopPrevClipAndPlayAnimation(string stateName, int layer, float normalizeTime)
    {
        _animator.Enabled = false;
        _animator.Enabled = true;
        PlayAnimationFromPosition(stateName, layer, normalizeTime);
    }

    public void PlayAnimationEvent(int index) => AnimationEvents.ElementAtOrDefault(index)?.Invoke();

    public bool EndTargetState(string stateName, int layer) => _animator.Current(layer) is var now && now.Is(stateName) && now.Time >= 1;

    protected override void OnAppPaused(bool paused)
    {
        if (!paused)
            Resume();
        else if (!DisableApplicationPause && _pausedSpeed is null)
            (_pausedSpeed, _animator.Speed) = (_animator.Speed, 0);
    }

    void Resume()
    {
        if (_pausedSpeed is { } speed)
            (_animator.Speed, _pausedSpeed) = (speed, null);
    }
}
