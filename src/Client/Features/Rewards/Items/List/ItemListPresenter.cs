/*
 * Keeps the list of owned items, the selection and the scroll position in step. Initialize sets up
 * the rows, loads the items and subscribes to changes; later changes of items or gems reload the
 * list through UpdateItemListData. SetItemList splits the items into rows and restores the
 * selection, and SelectItemFocus scrolls to the row that holds it.
 */
using Tarvo.Model;
using Tarvo.Model.ItemList;
using Tarvo.View.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>Lists the player's items, and follows all changes to them and to the gems.</summary>
public sealed class ItemListPresenter : BasePresenter
{
    public const int HorizontalCount = 7;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    readonly ItemListView _view = new();
    IReadOnlyList<IReadOnlyList<ItemDTO>> _itemListGroups = [];

    public ItemListPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        _view.Fill(row => row.OnClickIconObservable.Subscribe(_sceneModel.SetSelectItem));
        SetItemList(_itemModel.GetItemList());
        _sceneModel.IndexFocusCommand.Subscribe(_ => SelectItemFocus()).AddTo(this);
        // The first gem event after subscribing is ignored, as the items have just been loaded
        // above.
        _itemModel
            .ServerChangedObservable.Merge(_playerDataModel.UpdateGemObservable.Skip(1).AsUnitObservable())
            .Subscribe(_ => UpdateItemListData())
            .AddTo(this);
    }

    /// <summary>Keeps the selected item as long as it is listed, even if it has a new record.</summary>
    void SetItemList(IReadOnlyList<ItemDTO> items)
    {
        _itemListGroups = [.. items.Chunk(HorizontalCount)];
        var selected = _sceneModel.SelectItem;
        // The match goes by code, because a reload can bring new objects. If the selected item is
        // no longer listed, the first one is selected, and with an empty list null.
        _sceneModel.SetSelectItem(items.FirstOrDefault(item => item.ItemCode == selected?.ItemCode) ?? items.FirstOrDefault());
        // Comes after the selection is set, because a row reads the selected item while it is
        // filled.
        _view.SetRows(_itemListGroups);
    }

    void UpdateItemListData()
    {
        SetItemList(_itemModel.GetItemList());
        SelectItemFocus();
    }

    void SelectItemFocus()
    {
        var code = _sceneModel.SelectItem?.ItemCode;
        var row = _itemListGroups.ToList().FindIndex(row => row.Any(item => item.ItemCode == code));
        // FindIndex gives -1 if the selected item is in no row, as with an empty list; the list
        // then stays where it is.
        if (row >= 0)
            _view.MoveAt(row);
    }
}
