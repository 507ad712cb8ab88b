using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Plays states of the object's animator and knows when the last one is over: screens look at <see cref="EndState"/> every frame.</summary>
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

    /// <summary>The state played last has been left.</summary>
    public bool EndState { get; private set; }

    /// <summary>How far the current state is; beyond 1 once it is over.</summary>
    public float NormalizedTime => _animatorView.NormalizedTime;

    string StateInfoName => $"{_stateLayerName}.{_stateName}";

    /// <summary>Begins to watch; the exit that comes first is that of the state before.</summary>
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

    /// <summary>For states that a switch leads to.</summary>
    public void PlayAnimation(string stateName, bool value, string? stateLayerName = null)
    {
        Track(stateName, stateLayerName);
        _animatorView.PlayAnimation(stateName, value);
    }

    /// <summary>Starts anew, whatever was playing.</summary>
    public void StopPrevClipAndPlayAnimation(string stateName, string? stateLayerName = null, int layer = 0, float normalizedTime = 0)
    {
        Track(stateName, stateLayerName);
        _animatorView.StopPrevClipAndPlayAnimation(stateName, layer, normalizedTime);
    }

    /// <summary>Nobody waits for this one.</summary>
    public void PlayAnimationNonEndFlag(string stateName) => _animatorView.PlayAnimation(stateName);

    public void PlayAnimationFromPosition(string trigger, int layer, float value) =>
        _animatorView.PlayAnimationFromPosition(trigger, layer, value);

    void OnAnimationExit(string info) => EndState |= info == StateInfoName;

    public bool EndTargetState(string stateName, int layer = 0) => _animatorView.EndTargetState(stateName, layer);

    public void SetAnimatorSpeed(float speed) => _animatorView.SetAnimatorSpeed(speed);

    public void SetStateName(string stateName) => _stateName = stateName;

    protected override void OnDestroyed() => _disposable?.Dispose();
}
