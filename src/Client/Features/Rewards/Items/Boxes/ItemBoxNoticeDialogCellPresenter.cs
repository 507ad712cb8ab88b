/*
 * Binds one list row to a box and the items taken from it, and skips the redraw when the list
 * hands it the same data again.
 */
using Tarvo.Interface;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A box, its quantity, and the items that it replaces.</summary>
public sealed class ItemBoxNoticeDialogCellPresenter : BasePresenter, IScrollItem
{
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemBoxNoticeDialogCellView _view;
    ItemBoxListItemData? _prevData;

    public ItemBoxNoticeDialogCellPresenter()
    {
        _view = new(_itemIconPresenter);
        _view.Object.Add(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Compares references, so an object changed in place is not redrawn.
        if (itemData == _prevData)
            return;
        _prevData = (ItemBoxListItemData)itemData;
        // Amounts of 3 and 2 show 5 on the box.
        _itemIconPresenter.Initialize(_prevData.ItemBox, _prevData.ConversionItemList.Sum(static item => item.Amount), true);
        _view.UpdateItems(_prevData.ConversionItemList);
    }
}
