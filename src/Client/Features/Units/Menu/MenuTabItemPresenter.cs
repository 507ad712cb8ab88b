/*
 * Ties one tab to the selected menu kind in both directions: turning the toggle on sets the kind
 * in the scene model, and a kind set elsewhere turns the toggle on.
 */
using Tarvo.View;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>Opens its menu when it is selected. The tab for limit breaks has a badge when the unit is ready for one.</summary>
public sealed class MenuTabItemPresenter : UnitScreenPresenter
{
    readonly MenuKind.MENU _menuKind;
    readonly BadgePresenter? _badgePresenter;

    public MenuTabItemPresenter(MenuKind.MENU menuKind)
    {
        _menuKind = menuKind;
        (View = new(menuKind.GetValue<string>("LABEL")!)).Object.Add(this);
        if (menuKind == MenuKind.MENU.LimitBreak)
            View.Marked(_badgePresenter = new(BadgePresenter.BadgeType.Unit_SpecialAbility));
    }

    public MenuTabItemView View { get; }

    protected override void Initialize()
    {
        _sceneModel.SelectedMenuKindObservable.Where(kind => kind == _menuKind).Subscribe(_ => TurnOnQuietly()).AddTo(this);
        View.ToggleChangedObservable.Where(static isOn => isOn).Subscribe(_ => _sceneModel.SetMenuKind(_menuKind));
        // The badge exists only on the LimitBreak tab, so on other tabs a new unit has no effect
        // here.
        SelectedUnits.Subscribe(unit => _badgePresenter?.Initialize(unit.UnitMaster.Code)).AddTo(this);
    }

    void TurnOnQuietly()
    {
        // SetWithoutNotify keeps the change from coming back through ToggleChangedObservable and
        // setting the same kind again.
        if (!View.Toggle.IsOn)
            View.Toggle.SetWithoutNotify(true);
    }

    public void SetLock(bool isLock) => View.SetLockIcon(isLock);
}
