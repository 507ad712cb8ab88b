/*
 * Lays out one row of the item list as a horizontal group, which CreateIcons fills with as many
 * cells as the presenter asks for.
 */
using Tarvo.Presenter.ItemList;

namespace Tarvo.View.ItemList;

public sealed class ItemListItemView : BaseScrollItemView
{
    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<ItemListIconPresenter>();

    readonly HorizontalGroup _itemParent = Ui.Row();

    public ItemListItemView()
    {
        (_itemParent.Spacing, _itemParent.Align) = (18, LayoutAlign.MiddleLeft);
        _itemParent.Place.Stretch(10, 0, 10, 0);
        // Seven icons need 7 * 148 + 6 * 18 = 1144, plus 20 for the side margins, which fits into
        // 1180.
        this.Put(_itemParent).Sized(1180, ItemListIconView.Size);
    }

    /// <summary>
    /// The icons are collected into a list at once, so they exist when this returns. Another call
    /// would add more to the same row.
    /// </summary>
    public IReadOnlyList<ItemListIconPresenter> CreateIcons(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => vInstantiate(_itemIconPrefab, _itemParent).Get<ItemListIconPresenter>()!)];
}
