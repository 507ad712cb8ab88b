/*
 * Joins a unit icon to its surrounding view and fills both from one unit. It subscribes to
 * nothing, so Initialize has to be called again when the unit or its role changes.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A unit in a party that is only displayed.</summary>
public sealed class UnitIconParentPresenter : BasePresenter
{
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly UnitIconParentView _view;

    public UnitIconParentPresenter()
    {
        _view = new UnitIconParentView(_unitIconPresenter);
        _view.Object.Add(this);
    }

    public void Initialize(UnitDTO unit, bool isLeader, bool isAce)
    {
        _view.Initialize(isLeader, unit.Level, unit.AttainmentCount, isAce);
        _unitIconPresenter.SetIcon(unit);
        _view.KindIcon.SetImage(unit.UnitMaster.Kind);
    }
}
