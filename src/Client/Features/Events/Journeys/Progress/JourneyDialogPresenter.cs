/*
 * Runs the progress dialog from its opening to its answer. It closes by the close button, when the
 * time is up, or after a successful cancel. The last two both send _cancelSubject, which answers
 * the dialog and also closes a question that is still open. After a cancel, the cutscene of the
 * party turning back is played.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a party on its way, and lets the player call it back. When the time is up, the dialog and its question close.</summary>
public sealed class JourneyDialogPresenter : BaseDialogPresenter<JourneyDialogView>
{
    const string CONFIRM_DIALOG_DATA_KEY = "CONFIRM";

    [Inject]
    readonly JourneyDialogModel _model;

    [Inject]
    readonly JourneyDirectionModel _journeyDirectionModel;

    readonly Signal _cancelSubject = new();

    public override void Initialize(DialogData? data)
    {
        var journey = _model.SelectedJourney;
        _view.Initialize(journey, _model.Party);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_cancelSubject, ButtonMode.DECIDE);
        _view.CancelButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnCancel()).AddTo(this);
        // Subscribed before the timer is set up and started, so that a timer that completes at
        // once is not missed.
        _view.Timer.OnCompleteObservable.Subscribe(_cancelSubject.Send).AddTo(this);
        _view.Timer.Initialize(journey.Master?.Time ?? 0, journey.StartTime, journey.Status, journey.IsComplete(ServerTime.Now));
        _view.Timer.StartTimer();
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // Runs after whichever button ended the dialog.
        _model.ResetEditJourneyUnits();
        return button;
    }

    void OnCancel()
    {
        var question = new SimpleMessageDialogData
        {
            DataUniqueName = CONFIRM_DIALOG_DATA_KEY,
            TitleText = "確認",
            MessageText = "おつかいを中止しますか？\nおみやげはもらえません。",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            CloseByOutSide = _cancelSubject,
        };
        AskAndDo(question, CancelJourney).Forget();
    }

    async Task CancelJourney()
    {
        // Read before the cancel, because both come from JourneyModel, whose data the cancel may
        // change.
        var (master, party) = (_model.SelectedJourney.Master, _model.Party);
        // If the cancel does not succeed, the dialog stays open and no cutscene starts.
        if (!await _model.CancelJourney())
            return;
        // The dialog may have closed during the wait, for example because the time ran out; the
        // cutscene still follows.
        if (!IsGone)
            _view.HideSDRelatedObjects();
        _journeyDirectionModel.SetData(master, party);
        // Not awaited, so the dialog closes while the cutscene is starting.
        _journeyDirectionModel.PlayDirection(JourneyEnum.DIRECTION_ENUM.SuspendJourney).Forget();
        _cancelSubject.Send();
    }
}
