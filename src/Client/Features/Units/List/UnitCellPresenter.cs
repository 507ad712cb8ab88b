using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>One of the player's units in the grid. The chosen one is marked, and so is one that nobody has looked at yet.</summary>
public sealed class UnitCellPresenter : UnitIconPresenter
{
    [Inject]
    readonly UnitListModel _unitListModel;

    readonly UnitCellView _view;
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Unit_UnitIcon);

    public UnitCellPresenter()
        : this(new UnitCellView()) { }

    UnitCellPresenter(UnitCellView view)
        : base(view)
    {
        _view = view;
        view.Marked(_badgePresenter);
        // Lower than elsewhere: the stars of the icon above need their place.
        _badgePresenter.Object.Parent!.Place.At(6, -14);
    }

    protected override void OnCreated() => Initialize();

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        _view.ShowValue(_unitListModel.CurrentSortKind, unit);
        _badgePresenter.Initialize(unit.UnitMaster.Code);
    }
}
