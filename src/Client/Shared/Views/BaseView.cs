namespace Tarvo.View;

/// <summary>
/// The base of all views. A view shows what its presenter tells it to, and reports the player's actions. It knows neither the models nor
/// the server. Its assets are released when it is destroyed.
/// </summary>
public abstract partial class BaseView : Component
{
    protected enum InitializeState
    {
        None,
        Start,
        Finish,
    }

    /// <summary>Milliseconds of real time after which a press counts as holding.</summary>
    protected const int HOLD_START_WAIT_MILLI_SEC = 300;

    protected readonly ReactiveProperty<InitializeState> _initializeState = new(InitializeState.None);
    readonly ReactiveProperty<bool> _hold = new();
    CancellationTokenSource? _cancellationTokenSource;
    CompositeDisposable? _disposable;

    /// <summary>Sent when the first pictures have loaded; at once if they already have.</summary>
    public Observable<bool> InitializeStateIsFinished =>
        _initializeState.Where(static state => state == InitializeState.Finish).Select(static _ => true);

    // --- pointers

    /// <summary>The pointer events of the view's own object, or of the first one below that reports them.</summary>
    public PointerTrigger EventTrigger =>
        Get<PointerTrigger>() ?? Object.GetInChildren<PointerTrigger>(inactive: true) ?? PointerTrigger.Of(Object);

    public Observable<PointerEvent> OnPointerDownAsObservable => EventTrigger.WentDown;
    public Observable<PointerEvent> OnPointerUpAsObservable => EventTrigger.WentUp;
    public Observable<PointerEvent> OnPointerClickAsObservable => EventTrigger.Clicked;

    /// <summary>Makes the view listen for presses and holds. Views that need neither don't call it.</summary>
    public virtual void SetDisposable()
    {
        _disposable?.Dispose();
        _disposable = [OnPointerDownAsObservable.Subscribe(OnPointerDown), EventTrigger.PressEnded.Subscribe(OnPointerUp)];
    }

    protected virtual void OnPointerDown(PointerEvent e)
    {
        Hold = false;
        WaitForHold(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task WaitForHold(CancellationToken token)
    {
        await Wait.Delay(HOLD_START_WAIT_MILLI_SEC, unscaled: true, token: token);
        // A view that disappears while it is pressed gets no release.
        Hold = IsLive;
    }

    protected virtual void OnPointerUp(PointerEvent e)
    {
        _cancellationTokenSource?.Cancel();
        Hold = false;
    }

    /// <summary>True from when a press counts as holding until the release.</summary>
    public bool Hold
    {
        get => _hold.Value;
        set => _hold.Value = value;
    }

    /// <summary>Sends the current state, then each change.</summary>
    public Observable<bool> HoldObservable => _hold;

    // --- objects

    /// <summary>Creates a copy of a template under a parent. Its components get the services of the scene.</summary>
    public SceneObject vInstantiate(ObjectTemplate template, SceneObject? parent) => template.Copy(parent);

    /// <summary>Overrides must call it too.</summary>
    protected override void OnDestroyed()
    {
        _disposable?.Dispose();
        _cancellationTokenSource?.Cancel();
        _resourceLoadCancellationTokenSource.Cancel();
    }
}
