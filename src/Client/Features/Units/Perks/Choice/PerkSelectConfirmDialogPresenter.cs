/*
 * Shows the chosen perk in the view's cell and turns the buttons into two answers: decide answers
 * DECIDE, while cancel and close both answer CLOSE.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether to keep the selected perk.</summary>
public sealed class PerkSelectConfirmDialogPresenter : BaseDialogPresenter<PerkSelectConfirmDialogView, PerkSelectConfirmDialogData>
{
    protected override void Initialize(PerkSelectConfirmDialogData data)
    {
        _view.AbilityCell.Initialize(data.PassiveAbilityMaster);
        AnswerOn(_view.OnClickDecideButtonObservable, ButtonMode.DECIDE);
        AnswerOn(_view.OnClickCancelButtonObservable.Merge(_view.OnClickCloseButtonObservable), ButtonMode.CLOSE);
    }
}
