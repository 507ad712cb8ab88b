using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>One of the player's units in the grid. The selected one is highlighted, and a new one has a badge.</summary>
public sealed class UnitCellPresenter : UnitIconPresenter
{
    /// <summary>The list positions the cell, and the icon inside it slides in.</summary>
    public static readonly ObjectTemplate Template = new("UnitCell", static () =>
    {
        var coming = new ListItemAnimationView { DelayTimeWithIndex = .015f, MoveDelta = 24 };
        var icon = new UnitCellPresenter().With(new CanvasGroup()).With(coming);
        _ = new ListItemAnimationPresenter(coming);
        var cell = new SceneObject().Put(icon);
        cell.Place.Sized(UnitCellView.Width, UnitCellView.Height);
        return cell;
    });

    [Inject]
    readonly UnitListModel _unitListModel;

    readonly UnitCellView _view;
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Unit_UnitIcon);

    UnitCellPresenter()
        : this(new UnitCellView()) { }

    UnitCellPresenter(UnitCellView view)
        : base(view)
    {
        _view = view;
        view.Marked(_badgePresenter);
        // Smaller and lower than elsewhere, since the icons are close together.
        var spot = _badgePresenter.Object.Parent!.Place.At(6, -8);
        spot.LocalScale = new(.84f);
    }

    protected override void OnCreated() => Initialize();

    protected override void OnUpdateSelectAnimation(UnitDTO? unit) =>
        _view.SetChosen(unit is not null && unit.Id == _unitListModel.SelectedUnit?.Id);

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        _view.ShowValue(_unitListModel.CurrentSortKind, unit);
        _badgePresenter.Initialize(unit.UnitMaster.Code);
    }
}
