using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows what a limit break changes before it is paid.</summary>
public sealed class LimitBreakConfirmDialogPresenter : BaseDialogPresenter
{
    readonly LimitBreakConfirmDialogView _view;

    public LimitBreakConfirmDialogPresenter()
        : this(new LimitBreakConfirmDialogView()) { }

    LimitBreakConfirmDialogPresenter(LimitBreakConfirmDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.OnClick_DecideButton, ButtonMode.DECIDE);
        AnswerOn(view.OnClick_CancelButton, ButtonMode.CANCEL);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is SealReinforceLimitBreakConfirmDialogData limitBreak)
            _view.Initialize(limitBreak);
    }
}
