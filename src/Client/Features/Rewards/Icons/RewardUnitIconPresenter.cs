using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>A unit that is given as a reward.</summary>
public sealed class RewardUnitIconPresenter : BasePresenter
{
    readonly RewardUnitIconView _view = new();

    public RewardUnitIconPresenter() => _view.Object.Add(this);

    public void SetIcon(UnitMaster unitMaster) => _view.SetIcon(unitMaster);
}
