/*
 * Runs the result dialog: after a short pause the score counts up, and the next button first skips
 * the counting and then closes. Both ways out check the period; if it has ended, the dialog
 * answers with a refusal and MiniGameTerm takes the player home. While a new run is being
 * requested, _isRetrying makes both buttons ignore presses.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Counts up a run's score. Returns OK to go back, or a refusal if the dialog itself has already loaded another screen.</summary>
public sealed class MiniGameResultDialogPresenter : BaseDialogPresenter<MiniGameResultDialogView>
{
    const int SuspenseMilliSec = 1000;

    [Inject]
    readonly MiniGameResultDialogModel _model;

    [Inject]
    readonly MiniGameModel _miniGameModel;

    [Inject]
    readonly MiniGameTerm _term;

    bool _isRetrying;

    public override void Initialize(DialogData? data)
    {
        // A request to close acts as a press of the next button, so it too skips the counting
        // first.
        _view.CloseRequested = _view.OnClickNextButton;
        _view.NextButtonObservable.Where(_ => !_isRetrying).Subscribe(_ => OnClickNext()).AddTo(this);
        _view.RetryButtonObservable.Where(_ => !_isRetrying).Subscribe(_ => OnClickRetry().Forget()).AddTo(this);
        _view.ScoreResult.Initialize(_model.BeforeBestScore);
        ShowScore().Forget();
    }

    async Task ShowScore()
    {
        using (HoldBackKey())
            await Wait.Delay(SuspenseMilliSec, token: Gone);
        _view.ScoreResult.DrumRollCurrentScore(_model.MiniGameCompleteDTO.Score);
    }

    bool CheckTerm() => _term.Check(leaving: () => Answer(ButtonMode.BUNDLE_DENY));

    void OnClickNext()
    {
        if (!_view.ScoreResult.IsEndAnimation)
            _view.ScoreResult.AnimationSkip();
        else if (CheckTerm())
            Answer(ButtonMode.OK);
    }

    async Task OnClickRetry()
    {
        if (!CheckTerm())
            return;
        _isRetrying = true;
        // After a success the flag stays true, so the buttons remain dead while the scene loads. A
        // refusal sets it to false and the player can try again.
        _isRetrying = await _miniGameModel.StartMiniGame(cancelAutoHideLoadingFlag: false);
        if (!_isRetrying)
            return;
        LoadScene(SceneCodes.MiniGame, addHistory: false);
        Answer(ButtonMode.NO);
    }
}
