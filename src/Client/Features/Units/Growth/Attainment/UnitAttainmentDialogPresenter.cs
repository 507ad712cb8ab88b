using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>All stars that a unit can win after those of its birth.</summary>
public sealed class UnitAttainmentDialogPresenter : BaseDialogPresenter<UnitAttainmentDialogView, UnitAttainmentDialogData>
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    protected override void Initialize(UnitAttainmentDialogData data)
    {
        AnswerOn(_view.ModalButtonObservable, ButtonMode.OK);
        UnitAttainmentStatusMaster? before = null;
        foreach (
            var step in (_unitMasterModel.GetAttainmentStatusMastersByUnitCode(data.UnitCode)?.Values ?? [])
                .OrderBy(static row => row.AttainmentCount)
                .Skip(1)
        )
        {
            var rewards = _unitMasterModel.GetUnitAttainmentRewardItemMastersByUnitAttainmentStatusCode(step.Code) ?? [];
            _view.CreateCell(
                before,
                step,
                rewards.Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode)).OfType<ItemMaster>()
            );
            before = step;
        }
    }
}
