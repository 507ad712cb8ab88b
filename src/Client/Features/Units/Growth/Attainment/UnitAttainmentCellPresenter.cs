using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A star in the list of a unit's stars, with its benefits.</summary>
public sealed class UnitAttainmentCellPresenter : BasePresenter
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly UnitAttainmentCellView _view = new();

    public UnitAttainmentCellPresenter() => _view.Object.Add(this);

    /// <param name="before">The step listed above; null for the first.</param>
    public void Initialize(UnitAttainmentStatusMaster? before, UnitAttainmentStatusMaster after)
    {
        var rewards = _unitMasterModel.GetUnitAttainmentRewardItemMastersByUnitAttainmentStatusCode(after.Code) ?? [];
        _view.Initialize(before, after, rewards.Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode)).OfType<ItemMaster>());
    }
}
