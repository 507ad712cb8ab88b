/*
 * Fills the dialog from AbilityDetailDialogModel, which the caller sets beforehand, and ignores
 * the data argument. It adds one entry per ability of the group, in master order.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>An ability of a unit or a seal, level by level.</summary>
public sealed class AbilityDetailDialogPresenter : BaseDialogPresenter<AbilityDetailDialogView>
{
    [Inject]
    readonly AbilityDetailDialogModel _detailDialogModel;

    [Inject]
    readonly ActiveAbilityMasterModel _abilityMasterModel;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        // Must come before CreateAbilityInfo, which picks its template by the type set here.
        _view.Initialize(_detailDialogModel.AbilityDetailType, _detailDialogModel.DialogTitle);
        foreach (var ability in _abilityMasterModel.ActiveAbilityMasters)
            if (ability.GroupCode == _detailDialogModel.AbilityGroupCode)
                _view.CreateAbilityInfo().Initialize(ability, isDetail: false, callback: null);
    }
}
