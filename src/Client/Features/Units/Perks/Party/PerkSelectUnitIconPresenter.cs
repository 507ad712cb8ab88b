/*
 * Fills a list icon with the figures for the current sort order and a badge for the unit's code,
 * and colours it by whether the edited party holds the unit.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>A unit in the perk screen's list, darker while it is in the perk party.</summary>
public sealed class PerkSelectUnitIconPresenter : UnitIconPresenter
{
    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    readonly SelectUnitIconView _view;
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Unit_UnitIcon);

    public PerkSelectUnitIconPresenter()
        : this(new SelectUnitIconView(hasMargin: true)) { }

    /// <summary>
    /// Receives the view as a parameter so that the base class and _view share one instance.
    /// </summary>
    PerkSelectUnitIconPresenter(SelectUnitIconView view)
        : base(view) => (_view = view).ShowBadge(_badgePresenter);

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        _view.ShowFigures(_unitListModel.CurrentSortKind, unit);
        _badgePresenter.Initialize(unit.UnitMaster.Code);
    }

    /// <summary>
    /// Compares by unit id with the party being edited. An icon without a unit, or a party that is
    /// still null, gives false.
    /// </summary>
    protected override void OnUpdateSelectAnimation(UnitDTO? unit) =>
        _view.UpdateUnitIconColor(_perkGrantModel.EditPerkGrantUnits?.PerkGrantUnits.Exists(place => place.UnitId == unit?.Id) == true);
}
