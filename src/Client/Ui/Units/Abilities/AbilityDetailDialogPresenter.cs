using Mirel.Engine;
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

    public AbilityDetailDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_detailDialogModel.AbilityDetailType, _detailDialogModel.DialogTitle);
        foreach (var ability in _abilityMasterModel.ActiveAbilityMasters)
            if (ability.GroupCode == _detailDialogModel.AbilityGroupCode)
                _view.AddLevel(ability);
    }
}
