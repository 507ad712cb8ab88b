using Tarvo.Model;
using Tarvo.View.Gacha;
using StateEnum = Tarvo.Model.GachaResultSceneModel.StateEnum;

namespace Tarvo.Presenter.Gacha;

/// <summary>The base of the second stage: the packets line up, and some turn out to be rarer than they seemed.</summary>
public abstract class LineUpPresenter<TView> : BasePresenter
    where TView : LineUpView, new()
{
    protected readonly TView _view = new();

    [Inject]
    readonly GachaResultSceneModel _model;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly CompositeDisposable _disposable = [];
    CancellationTokenSource? _cancellationTokenSource;

    protected LineUpPresenter() => _view.Object.Add(this);

    /// <summary>How long the stage pauses to show a packet's promotion, in seconds.</summary>
    protected abstract float PauseDurationOnPromotion { get; }

    /// <summary>Called for a tap while the stage is playing and doesn't wait for one.</summary>
    protected abstract void SkipDirector();

    /// <summary>Fills the slots, and subscribes to the presentation.</summary>
    protected void Begin()
    {
        _view.ApplyPickItems(_model.GachaResultPicks);
        _disposable.Add(_view.OnStoppedDirector.Subscribe(_ => Finish()));
        _disposable.Add(_waitClickModel.IsPauseObservable.Subscribe(OnChangeIsPause));
        _disposable.Add(_model.InnerSkipObservable.Where(_ => IsPlaying).Subscribe(_ => SkipDirector()));
        _disposable.Add(_model.AllSkipObservable.Where(_ => IsPlaying).Subscribe(_ => SkipAll()));
        _disposable.Add(_model.StateObservable.Where(_ => IsPlaying).Subscribe(_ => _view.Play()));
    }

    bool IsPlaying => _model.State == StateEnum.AlignDravels;

    protected void SkipAll()
    {
        // Unsubscribe first: the end of a pause would start the promotions.
        _disposable.Clear();
        _waitClickModel.ForceSkip();
        Finish();
    }

    protected override void OnDisabled()
    {
        _disposable.Clear();
        _cancellationTokenSource?.Cancel();
    }

    void Finish()
    {
        _disposable.Clear();
        _view.Object.Active = false;
        _model.SetState(StateEnum.GetItem);
    }

    void OnChangeIsPause(bool isPause)
    {
        if (isPause || !IsPlaying || !_view.Promotion(_model.GachaResultPicks))
            return;
        _view.PauseDirector(true);
        GoOnLater(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task GoOnLater(CancellationToken token)
    {
        await Wait.Delay(PauseDurationOnPromotion * 1000, token: token);
        _view.PauseDirector(false);
    }
}
