/*
 * Fills the dialog with one cell for each star step of a unit, describing what changes from the
 * step before. Initialize takes the unit's code from the dialog data, the steps and rewards from
 * the master models, and the stars reached from the player's unit. Data of another type leaves the
 * list empty.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>All stars of a unit, from the first one on.</summary>
public sealed class UnitAttainmentDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly UnitAttainmentDialogView _view;

    /// <summary>
    /// Creates the view here so that the base class and the field get the same instance.
    /// </summary>
    public UnitAttainmentDialogPresenter()
        : this(new UnitAttainmentDialogView()) { }

    UnitAttainmentDialogPresenter(UnitAttainmentDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not UnitAttainmentDialogData { UnitCode: var code })
            return;
        // Without such a unit the count is 0, so steps from one star up show as not reached.
        var reached = _unitModel.GetUnitByCode(code)?.AttainmentCount ?? 0;
        // Each description compares neighbours, so the rows must be in order of stars.
        var steps = (_unitMasterModel.GetAttainmentStatusMastersByUnitCode(code)?.Values ?? [])
            .OrderBy(static row => row.AttainmentCount)
            .ToArray();
        // The first row has nothing before it to compare with: five rows give four cells, and one
        // row or none gives no cells.
        for (var i = 1; i < steps.Length; i++)
            _view.AddCell(
                steps[i].AttainmentCount,
                AttainmentDescriptionMessages.CreateDescriptionText(
                    steps[i - 1],
                    steps[i],
                    (_unitMasterModel.GetUnitAttainmentRewardItemMastersByUnitAttainmentStatusCode(steps[i].Code) ?? [])
                        .Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode))
                        .OfType<Data.Master.ItemMaster>(),
                    isDetail: true
                ),
                steps[i].AttainmentCount <= reached
            );
    }
}
