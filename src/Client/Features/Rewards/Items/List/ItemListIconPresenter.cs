using Tarvo.View.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>An item of a list, to be chosen by a tap.</summary>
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

    /// <summary>Taps, with the item shown.</summary>
    public Observable<ItemDTO> OnClickObservable => _view.ClickObservable.Select(_ => _item).OfType<ItemDTO?, ItemDTO>();

    public void SetData(ItemDTO? item)
    {
        _item = item;
        if (item is not null)
            _iconPresenter.Initialize(item.ItemMaster.AssetName, item.Quantity, raycastTarget: false);
    }

    public void SetSelectObj(ItemDTO? item) => _view.SetSelectObj(item is not null && item == _item);
}
