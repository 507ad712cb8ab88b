/*
 * Fills the detail dialog from the model's unit, or from its fully enhanced state when the toggle
 * is on. Each fill goes from the toggle's stream through OnMaxToggle to UpdateData, which fades
 * the page out, replaces its content and fades it in again. Ability codes are turned into masters
 * here, and the lists on the view get the results. For attainment and bond passives the enhanced
 * unit supplies the full list, and the shown unit tells which ones it already has.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows one of the player's units, or any unit at its first level and fully enhanced.</summary>
public sealed class DetailDialogPresenter : BaseDialogPresenter<DetailDialogView>
{
    [Inject]
    readonly DetailDialogModel _model;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    bool _isFirstShow = true;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.Initialize(_model.IsDummy);
        // UpdateData has no other caller, so the first fill also depends on a value from this
        // stream. The view is therefore prepared before subscribing.
        _view.OnMaxToggleObservable.Subscribe(OnMaxToggle).AddTo(this);
    }

    void OnMaxToggle(bool isOn) => UpdateData(isOn ? _model.MaxUnit : _model.Unit).Forget();

    /// <summary>Replaces the unit, and keeps the page's scroll position.</summary>
    async Task UpdateData(UnitDTO? unit)
    {
        if (unit is null)
            return;
        // Read before the content changes, because new lists can change the page's height. An
        // unfilled page has no useful position, so the first fill starts at 1, the top.
        var position = _isFirstShow ? 1 : _view.ScrollPosition;
        _isFirstShow = false;
        // The content is swapped while the page is invisible. The fade also locks the toggle until
        // FadeIn ends, so a tap can't start a second fill in between.
        await _view.FadeOut();
        _view.UpdateData(unit);
        // A leader code without a master yields an empty list and so null, which shows the unit as
        // having no leader skill.
        _view.Status.Initialize(unit, Passives([unit.LeaderAbilityCode]).FirstOrDefault());
        _view.ActiveAbilities.Initialize(Actives(unit.ActiveAbilityCodes), isDetail: true, OnClickAbilityDetail);
        _view.SpecialAbilities.Initialize(Actives(unit.SpecialAbilityCodes), isDetail: true, OnClickAbilityDetail);
        UpdatePassiveAbilities(unit);
        _view.ScrollPosition = position;
        await _view.FadeIn();
    }

    /// <summary>Also shows the abilities that the unit has yet to learn, with their requirements.</summary>
    void UpdatePassiveAbilities(UnitDTO unit)
    {
        // If the enhanced unit has abilities A, B and C and this one has A, all three are listed,
        // with B and C still to learn. Without an enhanced unit the unit is compared with itself,
        // and nothing is left to learn.
        var grown = _model.MaxUnit ?? unit;
        _view.AttainmentPassives.Initialize(
            Passives(grown.AttainmentPassiveAbilityCodes),
            Passives(unit.AttainmentPassiveAbilityCodes),
            isLeader: false,
            unit.AttainmentStatusMasterDic
        );
        _view.BondPassives.Initialize(
            Passives(grown.BondPassiveAbilityCodes),
            Passives(unit.BondPassiveAbilityCodes),
            isLeader: false,
            unit.BondStatusMasterDic
        );
        _view.PerkPassives.Initialize(_passiveAbilityMasterModel.GetMastersByCodesWithList(unit.PerkPassiveAbilityCodes), isLeader: false);
    }

    IReadOnlyList<ActiveAbilityMaster> Actives(IReadOnlyList<string> codes) =>
        [.. _activeAbilityMasterModel.GetActiveAbilityMasters(codes).OfType<ActiveAbilityMaster>()];

    /// <summary>
    /// Walks the masters rather than the codes, so the result is in master order. A repeated code
    /// adds no second entry, and an unknown one is dropped.
    /// </summary>
    IReadOnlyList<PassiveAbilityMaster> Passives(IReadOnlyList<string> codes) =>
        [.. _passiveAbilityMasterModel.PassiveAbilityMasters.Where(master => codes.Contains(master.Code))];

    void OnClickAbilityDetail(string groupCode) => ShowModelDialog(_abilityDetailDialogModel.ForUnitAbility(groupCode));
}
