/*
 * Adds itself to its view's scene object and passes each unit on to the view.
 */
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

public sealed class RewardUnitIconPresenter : BasePresenter
{
    readonly RewardUnitIconView _view = new();

    public RewardUnitIconPresenter() => _view.Object.Add(this);

    public void SetIcon(UnitMaster unitMaster) => _view.SetIcon(unitMaster);
}
