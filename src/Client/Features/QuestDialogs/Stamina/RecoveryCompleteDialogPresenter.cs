using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Tells that the stamina is back.</summary>
public sealed class RecoveryCompleteDialogPresenter : BaseDialogPresenter
{
    readonly RecoveryCompleteDialogView _view;

    public RecoveryCompleteDialogPresenter()
        : this(new RecoveryCompleteDialogView()) { }

    RecoveryCompleteDialogPresenter(RecoveryCompleteDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.DecideButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not RecoveryCompleteDialogData stamina)
            return;
        _view.Initialize(stamina.BeforeStamina, stamina.CurrentStamina);
        _view.PlaySound("heal").Forget();
    }
}
