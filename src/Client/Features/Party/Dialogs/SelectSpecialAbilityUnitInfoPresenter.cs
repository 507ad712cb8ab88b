/*
 * Creates one unit icon and a fixed set of ability rows, and reuses them for whichever unit holds
 * this place. Initialize connects the callbacks once, then UpdateData can run after each change of
 * the selection, with null for an empty place.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the unit at one place in the order of special abilities, with all of its own.</summary>
public sealed class SelectSpecialAbilityUnitInfoPresenter : BasePresenter
{
    /// <summary>The most special abilities that a unit can have.</summary>
    const int AbilityRows = 3;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly AbilityInfoItemPresenter[] _abilityRows =
    [
        .. Enumerable.Range(0, AbilityRows).Select(static _ => new AbilityInfoItemPresenter(new(isCompact: true))),
    ];
    readonly SelectSpecialAbilityUnitInfoView _view;

    /// <param name="number">From 1.</param>
    public SelectSpecialAbilityUnitInfoPresenter(int number)
    {
        _view = new(number, _unitIconPresenter);
        _view.Object.Add(this);
        foreach (var row in _abilityRows)
            _view.AddAbilityRow(row);
    }

    /// <param name="onClickDetail">Gets the code of the ability's group.</param>
    public void Initialize(Action<string> onClickDetail, Action<UnitDTO?> onClickUnitIcon)
    {
        // The rows start without an ability. They get their callback only here, as UpdateData
        // doesn't pass one.
        foreach (var row in _abilityRows)
            row.Initialize(null, isDetail: false, onClickDetail);
        // A tap on this icon goes to the given callback, so the icon's own detail dialog is turned
        // off.
        _unitIconPresenter.SetIsShowDetailDialog(false);
        _unitIconPresenter.ClickIconObservable.Subscribe(onClickUnitIcon);
    }

    public void UpdateData(UnitDTO? unit)
    {
        _view.UpdateSelected(unit is not null);
        // The parts for a unit are hidden by now, so their old content can stay until the next
        // unit replaces it.
        if (unit is null)
            return;
        // OfType drops null entries, so the abilities that were found fill the rows from the top
        // without gaps. With two found, rows 0 and 1 are shown and row 2 is hidden.
        ActiveAbilityMaster[] abilities =
        [
            .. _activeAbilityMasterModel.GetActiveAbilityMasters(unit.SpecialAbilityCodes).OfType<ActiveAbilityMaster>(),
        ];
        foreach (var (index, row) in _abilityRows.Index())
        {
            row.Object.Active = index < abilities.Length;
            row.UpdateData(abilities.ElementAtOrDefault(index), isDetail: true);
        }
        _view.SetName(unit.UnitMaster.Name);
        _unitIconPresenter.SetIcon(unit);
    }
}
