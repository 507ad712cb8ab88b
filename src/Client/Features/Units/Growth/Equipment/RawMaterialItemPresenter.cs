using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of costs in a confirmation dialog.</summary>
public sealed class RawMaterialItemPresenter : BasePresenter
{
    readonly RawMaterialItemView _view = new();

    public RawMaterialItemPresenter() => _view.Object.Add(this);

    /// <param name="item">The player's record of the row's item.</param>
    public void Initialize(ItemAmountMaster row, ItemDTO item)
    {
        _view.Icon.Initialize(item.ItemMaster.AssetName, 0, raycastTarget: false);
        _view.SetName(item.ItemMaster.Name);
        _view.Initialize(row.ItemAmount, item.Quantity);
    }
}
