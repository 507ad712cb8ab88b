using Mirel.Engine;
using Tarvo.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether a material is to be spent on another star.</summary>
public sealed class AttainmentUpDialogPresenter : BaseDialogPresenter<AttainmentUpDialogView, AttainmentUpDialogData>
{
    protected override void Initialize(AttainmentUpDialogData data)
    {
        var (unit, material) = (data.TargetUnit, data.TargetItem);
        var amount = unit
            .CurrentAttainmentRequiredItemMasters.Where(row => row.ItemCode == material.ItemCode)
            .Sum(static row => row.ItemAmount);
        _view.Initialize(unit.AttainmentCount, unit.AttainmentCount + 1, material, amount);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
    }
}
