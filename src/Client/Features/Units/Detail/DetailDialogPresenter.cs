using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One of the player's units, or any unit as it is at first and full-grown.</summary>
public sealed class DetailDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly DetailDialogModel _model;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly DetailDialogView _view;

    public DetailDialogPresenter()
        : this(new DetailDialogView()) { }

    DetailDialogPresenter(DetailDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.IsDummy);
        _view.AbilityObservable.Subscribe(OnClickAbilityDetail);
        _view.OnMaxToggleObservable.Subscribe(isMax => Show(isMax ? _model.MaxUnit : _model.Unit)).AddTo(this);
    }

    void Show(UnitDTO? unit)
    {
        if (unit is null)
            return;
        _view.UpdateData(unit);
        foreach (var ability in _activeAbilityMasterModel.GetActiveAbilityMasters(unit.SpecialAbilityCodes))
            if (ability is not null)
                _view.AddActive("奥義", ability);
        foreach (var ability in _activeAbilityMasterModel.GetActiveAbilityMasters(unit.ActiveAbilityCodes))
            if (ability is not null)
                _view.AddActive("スキル", ability);
        if (unit.LeaderAbilityCode.Length > 0 && _passiveAbilityMasterModel.GetMaster(unit.LeaderAbilityCode) is { } leader)
            _view.AddPassive("リーダー", leader);
        ShowPassives(unit);
    }

    /// <summary>What the unit will learn is shown, too, with what it takes.</summary>
    void ShowPassives(UnitDTO unit)
    {
        var released = unit.PassiveAbilityCodes.ToHashSet();
        foreach (var (step, row) in unit.AttainmentStatusMasterDic.OrderBy(static entry => entry.Key))
        foreach (var code in row.PassiveAbilityCodes)
            Add("スター", code, $"スター{step}で解放");
        foreach (var (step, row) in unit.BondStatusMasterDic.OrderBy(static entry => entry.Key))
            if (row.Kind == Data.Enum.Scene.StatusType.BOND_STATUS.Passive)
                Add("絆", row.kindCode, $"絆レベル{step}で解放");
        foreach (var code in unit.PerkPassiveAbilityCodes ?? [])
            if (_passiveAbilityMasterModel.GetMaster(code) is { } perk)
                _view.AddPassive("パーク", perk);

        void Add(string title, string code, string lockText)
        {
            if (code.Length > 0 && _passiveAbilityMasterModel.GetMaster(code) is { } ability)
                _view.AddPassive(title, ability, released.Contains(code) ? "" : lockText);
        }
    }

    void OnClickAbilityDetail(string groupCode)
    {
        _abilityDetailDialogModel.AbilityGroupCode = groupCode;
        _abilityDetailDialogModel.AbilityDetailType = AbilityDetailDialogView.AbilityDetailType.UnitActiveAbilityDetail;
        _abilityDetailDialogModel.DialogTitle = _activeAbilityMasterModel
            .GetActiveAbilityMastersByGroupCode(groupCode)
            ?.FirstOrDefault()
            ?.Name
            ?? "";
        ShowModelDialog(_abilityDetailDialogModel);
    }
}
