/*
 * Shows one row of catalysts, merges the clicks of its icons into one stream, and remembers the
 * selection for the time when the row is refilled.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of catalysts.</summary>
public sealed class PerkTableItemListItemPresenter : BasePresenter, IScrollItem
{
    readonly PerkTableItemListItemView _view = new();
    ItemDTO? _selectItem;

    public PerkTableItemListItemPresenter() => _view.Object.Add(this);

    public Observable<ItemDTO> OnClickIconObservable => _view.Icons.Select(static icon => icon.OnClickObservable).Merge();

    public void UpdateItem(object itemData, int index)
    {
        foreach (var (place, icon) in _view.Icons.Index())
        {
            // The last row can be short: of 7 catalysts it holds 1, so places 1 and 2 get null and
            // are hidden.
            var item = ((ItemDTO[])itemData).ElementAtOrDefault(place);
            icon.Object.Active = item is not null;
            icon.SetData(item);
        }
        OnSelectItem(_selectItem);
    }

    public void OnSelectItem(ItemDTO? item)
    {
        _selectItem = item;
        foreach (var icon in _view.Icons)
            icon.SetSelectObj(item);
    }
}
