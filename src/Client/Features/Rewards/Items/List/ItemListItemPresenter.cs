/*
 * Drives one reusable row of the item list. The constructor creates a fixed number of icon cells,
 * and UpdateItem loads a row's items into them. The selection reaches the icons in two ways: the
 * subscription in OnCreated follows its changes, and UpdateItem applies the current one whenever
 * the row gets other items.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model.ItemList;
using Tarvo.View.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>A row of items.</summary>
public sealed class ItemListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly ItemListItemView _view = new();
    readonly IReadOnlyList<ItemListIconPresenter> _itemIconPresenters;

    public ItemListItemPresenter()
    {
        _view.Object.Add(this);
        _itemIconPresenters = _view.CreateIcons(ItemListPresenter.HorizontalCount);
    }

    public Observable<ItemDTO> OnClickIconObservable => Observable.Merge(_itemIconPresenters.Select(static icon => icon.OnClickObservable));

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    protected override void OnCreated() =>
        _sceneModel
            .SelectItemObservable.Subscribe(item =>
            {
                foreach (var icon in _itemIconPresenters)
                    icon.SetSelectObj(item);
            })
            .AddTo(this);

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        var row = (IReadOnlyList<ItemDTO>)itemData;
        foreach (var (place, icon) in _itemIconPresenters.Index())
        {
            // The last row can hold fewer items than there are cells. With 3 items in 7 cells,
            // places 3 to 6 get null and are hidden below.
            var item = row.ElementAtOrDefault(place);
            icon.SetData(item);
            // Must follow SetData, which sets the item that the selection is compared with.
            icon.SetSelectObj(_sceneModel.SelectItem);
            icon.Object.Active = item is not null;
        }
    }
}
