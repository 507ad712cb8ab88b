/*
 * Passes the two stamina values to the view and plays a sound without waiting for it. The button
 * answers with CLOSE, and nothing is calculated or stored here.
 */
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Tells the player that stamina has been restored.</summary>
public sealed class RecoveryCompleteDialogPresenter : BaseDialogPresenter<RecoveryCompleteDialogView, RecoveryCompleteDialogData>
{
    public RecoveryCompleteDialogPresenter() => AnswerOn(_view.DecideButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(RecoveryCompleteDialogData stamina)
    {
        _view.Initialize(stamina.BeforeStamina, stamina.CurrentStamina);
        _view.PlaySound("heal").Forget();
    }
}
