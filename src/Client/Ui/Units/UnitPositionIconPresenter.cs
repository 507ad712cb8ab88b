using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The sign of the row in which a unit fights.</summary>
public sealed class UnitPositionIconPresenter : BasePresenter
{
    readonly UnitPositionIconView _view = new();

    public UnitPositionIconPresenter() => _view.Object.Add(this);

    public void SetImage(UnitEnum.POSITION position) => _view.SetImage(position);
}
