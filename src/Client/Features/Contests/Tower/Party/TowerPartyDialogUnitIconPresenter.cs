using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a climber's unit with its row and weapon. Holding it opens its details.</summary>
public sealed class TowerPartyDialogUnitIconPresenter : UnitIconPresenter
{
    readonly TowerPartyDialogUnitIconView _view;

    public TowerPartyDialogUnitIconPresenter()
        : this(new()) { }

    TowerPartyDialogUnitIconPresenter(TowerPartyDialogUnitIconView view)
        : base(view) => _view = view;

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        _view.PositionIcon.SetImage(unit.UnitMaster.PositionType);
        _view.KindIcon.SetImage(unit.UnitMaster.Kind);
    }
}
