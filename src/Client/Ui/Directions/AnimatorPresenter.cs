using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Plays the states of the object's animator. Screens check in each frame whether <see cref="EndState"/> is set.</summary>
public sealed class AnimatorPresenter : BasePresenter
{
    readonly AnimatorView _animatorView;
    IDisposable? _disposable;
    string _stateName = "";
    string _stateLayerName = AnimatorGraph.BaseLayer;

    public AnimatorPresenter(Animator animator)
        : this(new AnimatorView(animator)) { }

    public AnimatorPresenter(AnimatorView animatorView)
    {
        _animatorView = animatorView;
        animatorView.Object.Add(this);
    }

    /// <summary>Whether the state played last has ended.</summary>
    public bool EndState { get; private set; }

    /// <summary>The progress of the current state; above 1 once it is over.</summary>
    public float NormalizedTime => _animatorView.NormalizedTime;

    string StateInfoName => $"{_stateLayerName}.{_stateName}";

    /// <summary>Starts to watch for the end of a state. The first exit is that of the previous one.</summary>
    public void Initialize()
    {
        EndState = false;
        _disposable?.Dispose();
        _disposable = _animatorView.OnStateExitAsObservable.Skip(1).Subscribe(OnAnimationExit);
    }

    void Track(string stateName, string? stateLayerName)
    {
        Initialize();
        (_stateName, _stateLayerName) = (stateName, stateLayerName ?? AnimatorGraph.BaseLayer);
    }

    public void PlayAnimation(string stateName, string? stateLayerName = null)
    {
        Track(stateName, stateLayerName);
        _animatorView.PlayAnimation(stateName);
    }

    /// <summary>Plays a state to its end.</summary>
    public Task Run(string stateName, CancellationToken token)
    {
        PlayAnimation(stateName);
        return Wait.Until(() => EndState, token);
    }

    /// <summary>For states that depend on a Boolean parameter.</summary>
    public void PlayAnimation(string stateName, bool value, string? stateLayerName = null)
    {
        Track(stateName, stateLayerName);
        _animatorView.PlayAnimation(stateName, value);
    }

    /// <summary>Starts a state at once, whatever is playing.</summary>
    public void StopPrevClipAndPlayAnimation(string stateName, string? stateLayerName = null, int layer = 0, float normalizedTime = 0)
    {
        Track(stateName, stateLayerName);
        _animatorView.StopPrevClipAndPlayAnimation(stateName, layer, normalizedTime);
    }

    /// <summary>Plays a state without tracking its end.</summary>
    public void PlayAnimationNonEndFlag(string stateName) => _animatorView.PlayAnimation(stateName);

    public void PlayAnimationFromPosition(string trigger, int layer, float value) =>
        _animatorView.PlayAnimationFromPosition(trigger, layer, value);

    void OnAnimationExit(string info) => EndState |= info == StateInfoName;

    public bool EndTargetState(string stateName, int layer = 0) => _animatorView.EndTargetState(stateName, layer);

    public void SetAnimatorSpeed(float speed) => _animatorView.SetAnimatorSpeed(speed);

    public void SetStateName(string stateName) => _stateName = stateName;

    protected override void OnDestroyed() => _disposable?.Dispose();
}
