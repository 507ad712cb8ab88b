/*
 * Fills the dialog with the star count before and after and the material's cost, then maps the
 * three buttons to the answers CLOSE, CANCEL and DECIDE.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether to spend a material on another star.</summary>
public sealed class AttainmentUpDialogPresenter : BaseDialogPresenter<AttainmentUpDialogView, AttainmentUpDialogData>
{
    protected override void Initialize(AttainmentUpDialogData data)
    {
        var (unit, material) = (data.TargetUnit, data.TargetItem);
        _view.SetStars(unit.AttainmentCount, unit.AttainmentCount + 1);
        // Throws if the unit's current costs have no row for this material, so the caller must
        // pass an item that the next star needs.
        _view.Initialize(unit.CurrentAttainmentRequiredItemMasters.First(row => row.ItemCode == material.ItemCode), material);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
    }
}
