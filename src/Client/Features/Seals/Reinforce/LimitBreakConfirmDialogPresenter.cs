using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows what a limit break changes before the player pays for it.</summary>
public sealed class LimitBreakConfirmDialogPresenter
    : BaseDialogPresenter<LimitBreakConfirmDialogView, SealReinforceLimitBreakConfirmDialogData>
{
    public LimitBreakConfirmDialogPresenter()
    {
        AnswerOn(_view.OnClick_DecideButton, ButtonMode.DECIDE);
        AnswerOn(_view.OnClick_CancelButton, ButtonMode.CANCEL);
    }

    protected override void Initialize(SealReinforceLimitBreakConfirmDialogData limitBreak) => _view.Initialize(limitBreak);
}
