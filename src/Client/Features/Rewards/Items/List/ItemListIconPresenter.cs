/*
 * Connects one item icon with the tap area and the selection mark around it. SetData remembers the
 * item, and both the taps and SetSelectObj refer to it, so SetData must come first when a cell is
 * reused.
 */
using Tarvo.View.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>An item in a list. A tap selects it.</summary>
public sealed class ItemListIconPresenter : BasePresenter
{
    readonly ItemIconPresenter _iconPresenter = new();
    readonly ItemListIconView _view;
    ItemDTO? _item;

    public ItemListIconPresenter()
    {
        _view = new(_iconPresenter);
        _view.Object.Add(this);
    }

    /// <summary>Sends the item when it is tapped.</summary>
    public Observable<ItemDTO> OnClickObservable => _view.ClickObservable.Select(_ => _item).OfType<ItemDTO?, ItemDTO>();

    public void SetData(ItemDTO? item)
    {
        _item = item;
        // With null the old picture stays, so the caller must hide the cell. OfType drops null, so
        // a tap would then send nothing.
        if (item is not null)
            _iconPresenter.Initialize(item.ItemMaster.AssetName, item.Quantity, raycastTarget: false);
    }

    public void SetSelectObj(ItemDTO? item) => _view.SetSelectObj(item is not null && item == _item);
}
