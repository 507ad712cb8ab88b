/*
 * Steers the line-up of the packets. Enabling fills the view with the draws and subscribes; the
 * timeline starts at AlignDravels and pauses once the packets stand in line. When that pause ends,
 * the timeline is held for three more seconds if a packet is promoted, and then runs out. Its end,
 * a late tap and a full skip all lead through Finish to GetItem.
 */
using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>The second stage: the packets stand in line, and some turn out to be more than they seemed.</summary>
public sealed class GachaResult_02DravelsPresenter : BasePresenter
{
    /// <summary>Seconds; from here on a tap ends the stage.</summary>
    const float SkipTime = GachaResult_02DravelsView.Lined;

    /// <summary>Seconds for which everybody watches a packet that changes.</summary>
    const float PauseDurationOnPromotion = 3;

    [Inject]
    readonly GachaResultSceneModel _model;

    [Inject]
    readonly WaitClickModel _waitClickModel;

    readonly GachaResult_02DravelsView _view = new();
    readonly CompositeDisposable _disposable = [];
    CancellationTokenSource? _cancellationTokenSource;

    public GachaResult_02DravelsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _view.ApplyPickItems(_model.GachaResultPicks);
        _disposable.Add(_view.OnStoppedDirector.Subscribe(_ => Finish()));
        _disposable.Add(_waitClickModel.IsPauseObservable.Subscribe(OnChangeIsPause));
        _disposable.Add(_model.InnerSkipObservable.Subscribe(_ => SkipDirector()));
        _disposable.Add(_model.AllSkipObservable.Subscribe(_ => SkipAll()));
        _disposable.Add(_model.StateObservable.Where(static state => state == StateEnum.AlignDravels).Subscribe(_ => _view.Play()));
    }

    protected override void OnDisabled()
    {
        _disposable.Clear();
        // Drops a waiting GoOnLater, so that it doesn't resume the timeline of a stage that is
        // over.
        _cancellationTokenSource?.Cancel();
    }

    void Finish()
    {
        _disposable.Clear();
        _view.Object.Active = false;
        _model.SetState(StateEnum.GetItem);
    }

    void SkipAll()
    {
        if (_model.State != StateEnum.AlignDravels)
            return;
        // Nobody is promoted for a player who has already gone on.
        _disposable.Clear();
        _waitClickModel.ForceSkip();
        Finish();
    }

    void SkipDirector()
    {
        if (_model.State != StateEnum.AlignDravels)
            return;
        // A tap at .5 jumps to 1.6, where the packets stand in line; a tap at 2 ends the stage.
        if (_view.DirectorTime <= SkipTime)
            _view.Skip(SkipTime);
        else
            SkipAll();
    }

    void OnChangeIsPause(bool isPause)
    {
        // The wait model serves the box stage too, so the state tells whose pause has ended.
        // Promotion has to come last in this test, because it starts the animations as well as
        // answering.
        if (isPause || _model.State != StateEnum.AlignDravels || !_view.Promotion(_model.GachaResultPicks))
            return;
        _view.PauseDirector(true);
        GoOnLater(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task GoOnLater(CancellationToken token)
    {
        // The delay counts in milliseconds, so 3 seconds become 3000.
        await Wait.Delay(PauseDurationOnPromotion * 1000, token: token);
        _view.PauseDirector(false);
    }
}
