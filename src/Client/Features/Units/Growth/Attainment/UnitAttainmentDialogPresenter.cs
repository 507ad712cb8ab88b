/*
 * Fills the dialog once, from the unit's code in its data, with one cell for each star row after
 * the lowest.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists all stars that a unit can gain beyond its first ones.</summary>
public sealed class UnitAttainmentDialogPresenter : BaseDialogPresenter<UnitAttainmentDialogView, UnitAttainmentDialogData>
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    protected override void Initialize(UnitAttainmentDialogData data)
    {
        AnswerOn(_view.ModalButtonObservable, ButtonMode.OK);
        CreateCells(data.UnitCode);
    }

    void CreateCells(string unitCode)
    {
        var rows = _unitMasterModel.GetAttainmentStatusMastersByUnitCode(unitCode)?.Values ?? [];
        // Sorted because each cell is compared with the row before it. Rows for 1, 2 and 3 stars
        // give cells for 2 and 3.
        var steps = rows.OrderBy(static row => row.AttainmentCount).Skip(1).ToArray();
        // Index 0 asks for element -1, which gives null, so the first cell has no step before it.
        foreach (var (index, step) in steps.Index())
            _view.CreateCell().Initialize(steps.ElementAtOrDefault(index - 1), step);
    }
}
