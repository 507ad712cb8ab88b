using Mirel.MVRP.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Model;

/// <summary>The ability that the dialog shows at each of its levels. Fill it before you open the dialog.</summary>
public sealed class AbilityDetailDialogModel : DialogModel
{
    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<AbilityDetailDialogPresenter>();

    public string DialogTitle { get; set; } = "";
    public string AbilityGroupCode { get; set; } = "";
    public AbilityDetailDialogView.AbilityDetailType AbilityDetailType { get; set; }

    /// <summary>Fills it for a unit's ability: <c>ShowModelDialog(_model.ForUnitAbility(groupCode))</c>.</summary>
    public AbilityDetailDialogModel ForUnitAbility(string groupCode)
    {
        (AbilityGroupCode, AbilityDetailType) = (groupCode, AbilityDetailDialogView.AbilityDetailType.UnitActiveAbilityDetail);
        DialogTitle = _activeAbilityMasterModel.GetActiveAbilityMastersByGroupCode(groupCode)?.FirstOrDefault()?.Name ?? "";
        return this;
    }

    /// <summary>Fills it for the ability that a seal has at its level.</summary>
    public AbilityDetailDialogModel ForSealAbility(SealDTO seal)
    {
        var master = seal.SealMaster;
        (AbilityGroupCode, AbilityDetailType) = (
            seal.NowActiveAbilityMaster.GroupCode,
            AbilityDetailDialogView.AbilityDetailType.SealActiveAbilityDetail
        );
        DialogTitle = master.SecondName.Length > 0 ? $"[{master.SecondName}]{master.Name}" : master.Name;
        return this;
    }
}
