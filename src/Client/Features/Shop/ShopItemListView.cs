/*
 * Lays out a shop's goods in a recycling grid, with a note in the same place when there are none.
 * Fill supplies the cell template and its handlers, and UpdateItems supplies the data. Another
 * shop's goods come in as a wave, while the same shop's goods are replaced where the list stands.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shop;

namespace Tarvo.View.Shop;

public sealed class ShopItemListView : BaseView
{
    public const float Left = 480;
    /// <summary>
    /// Three cards with a gap of 28 after each, less the last gap: three card widths plus 56. The
    /// gap must match the one given to the recycling list.
    /// </summary>
    public const float Width = HorizontalCount * (GoodsCardView.Width + 28) - 28;
    const int HorizontalCount = 3;

    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<ShopItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(28);
    readonly EmptyNote _emptyText = Ui.Empty("", onPaper: false).Hidden();

    public ShopItemListView()
    {
        Place.Stretch();
        _infiniteScroll.Columns = HorizontalCount;
        this.Put(
            _infiniteScroll.OnScreen(Left, 216, Width, 840, LayoutAlign.UpperCenter).DownToFoot(),
            _emptyText.OnScreen(Left, 216, Width, 840, LayoutAlign.UpperCenter)
        );
    }

    public void Fill(Action<ShopItemPresenter> setUp) => _infiniteScroll.Fill(_itemTemplate, cell => setUp(cell.Get<ShopItemPresenter>()!));

    /// <param name="isBoughtUp">Whether there are no goods because the player has bought everything.</param>
    public void UpdateItems(IReadOnlyList<ShopItemDTO> items, bool isOtherShop, bool isBoughtUp)
    {
        _emptyText.Object.Active = items.Count == 0;
        _emptyText.Text = isBoughtUp ? "ここの品物は、すべて手に入れました。" : "いまは、品物がありません。";
        if (isOtherShop)
        {
            _infiniteScroll.UpdateItemData(items);
            // Sorted by falling Y and then by X, so that the wave runs row by row and from left to
            // right within a row.
            var cells = _infiniteScroll
                .ScrollItemObjects.OrderByDescending(static cell => cell.Place.Position.Y)
                .ThenBy(static cell => cell.Place.Position.X);
            ListItemAnimationPresenter.StartWave(cells, HorizontalCount);
        }
        else
        {
            _infiniteScroll.ReplaceData(items);
            _infiniteScroll.UpdateScroll();
        }
    }
}
