/*
 * Turns a message with up to five buttons into one of two answers, BUNDLE_ADMIT or BUNDLE_DENY,
 * and gets the battle going before it hands that answer over. Initialize shows the buttons whose
 * flags are set and ties the clicks to GoOn, which resumes and then answers.
 */
using Tarvo.Model.Battle;
using Tarvo.View;

namespace Tarvo.Presenter.Battle;

/// <summary>A question during a paused battle, which continues after the answer.</summary>
public sealed class AutoBattlePauseMessageDialogPresenter : BaseDialogPresenter<SimpleMessageDialogView, SimpleMessageDialogData>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<AutoBattlePauseMessageDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    protected override void Initialize(SimpleMessageDialogData message)
    {
        bool Has(ButtonMode button) => message.Buttons.HasFlag(button);
        _view.Initialize(
            message,
            Has(ButtonMode.OK),
            Has(ButtonMode.YES),
            Has(ButtonMode.NO),
            Has(ButtonMode.DECIDE),
            Has(ButtonMode.CANCEL)
        );
        Observable
            .Merge(_view.onClick_OKButton, _view.onClick_YesButton, _view.onClick_DecideButton)
            .Subscribe(_ => GoOn(ButtonMode.BUNDLE_ADMIT).Forget());
        Observable
            .Merge(_view.onClick_NoButton, _view.onClick_CancelButton, _view.onClick_CloseButton)
            .Subscribe(_ => GoOn(ButtonMode.BUNDLE_DENY).Forget());
    }

    /// <summary>
    /// The status is read before the wait, so the answer is judged by the state at the click. In
    /// RESULT only the time scale is set back to 1. If GoOnAfterDialog gives false, no answer is
    /// sent. In a status other than RESULT or LOOP, even a yes becomes BUNDLE_DENY.
    /// </summary>
    async Task GoOn(ButtonMode answer)
    {
        using var hold = HoldLoading();
        var status = _sceneModel.CoreModel.CurrentStatus;
        if (status == CoreModel.STATUS.RESULT)
            Time.Scale = 1;
        else if (!await _sceneModel.GoOnAfterDialog())
            return;
        Answer(status is CoreModel.STATUS.RESULT or CoreModel.STATUS.LOOP ? answer : ButtonMode.BUNDLE_DENY);
    }
}
