namespace Tarvo.View;

/// <summary>Plays the states of its object's animator. They pause while the game is out of sight.</summary>
public sealed class AnimatorView : BaseView
{
    Animator _animator;
    int _layer;

    /// <summary>The speed to restore when the game is visible again; null while it isn't paused.</summary>
    float? _pausedSpeed;

    public AnimatorView(Animator animator)
    {
        _animator = animator;
        animator.Object.Add(this);
    }

    /// <summary>Whether the animator keeps playing while the game is out of sight.</summary>
    public bool DisableApplicationPause { get; set; }

    /// <summary>The actions that clips can call by index.</summary>
    public IReadOnlyList<Action?> AnimationEvents { get; init; } = [];

    /// <summary>Sends "Layer.State" for each state that has ended.</summary>
    public Observable<string> OnStateExitAsObservable => _animator.StateExited;

    /// <summary>The progress of the state on the layer that was played last; above 1 once it is over.</summary>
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

    /// <summary>Stops all layers first, whatever is playing.</summary>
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
