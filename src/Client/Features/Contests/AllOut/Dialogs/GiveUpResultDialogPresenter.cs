/*
 * Shows the total score, waits a second, then rolls the score detail. The next button, the view's
 * close request and the back button all lead to OnClickNextButton, so each of them first skips the
 * animation and only then closes.
 */
using Tarvo.Model;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Counts up the score of an abandoned challenge. The first tap ends the animation, the next one closes the dialog.</summary>
public sealed class GiveUpResultDialogPresenter : BaseDialogPresenter<GiveUpResultDialogView, GiveUpResultDialogData>
{
    const int PauseMilliseconds = 1000;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    /// <summary>
    /// Without a battle, an empty detail stands in, so the animation calls need no null check.
    /// </summary>
    ScoreDetailDTO ScoreDetail => _data.AllOutBattle?.ScoreDetail ?? new();

    protected override void Initialize(GiveUpResultDialogData data)
    {
        _view.NextButtonObservable.Subscribe(_ => OnClickNextButton()).AddTo(this);
        _view.CloseRequested = OnClickNextButton;
        _sharedSceneModel.SetBackButtonAction(OnClickNextButton, executeBaseAction: false);
        // A missing battle counts as a real one, not as a mock, so a new record may be shown.
        ShowResult(isMock: data.AllOutBattle is { MockBattle: true }).Forget();
    }

    async Task ShowResult(bool isMock)
    {
        _view.Result.Initialize(_allOutBattleModel.CurrentTotalScore, canShowNewRecord: !isMock, isMock);
        await Wait.Delay(PauseMilliseconds, token: Gone);
        _view.Result.PlayDrumRollScore(ScoreDetail);
    }

    void OnClickNextButton()
    {
        if (!_view.Result.IsEndAnimation)
        {
            _view.Result.AnimationSkip(ScoreDetail);
            return;
        }

        // The back button is shared with the scene, so its normal action must return before the
        // dialog answers; otherwise it would still call this handler afterwards.
        _sharedSceneModel.SetBackButtonAction(null, executeBaseAction: true);
        Answer(ButtonMode.CLOSE);
    }
}
