/*
 * Shows the rows of owned items in a recycling scroll list, or a short text if there are none.
 * Fill says how a row is set up, SetRows supplies the data and switches the text, and MoveAt
 * scrolls to a row. ItemListPresenter calls Fill before SetRows, so that the rows are connected
 * before they get data.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.ItemList;

namespace Tarvo.View.ItemList;

/// <summary>The list of the player's items.</summary>
public sealed class ItemListView : BaseView
{
    static readonly ObjectTemplate _listItem = ObjectTemplate.Of<ItemListItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly Label _noneItemObj = Ui.Text(Type.Question, "持ちものはまだありません。\nクエストで見つけましょう。");

    public ItemListView()
    {
        _infiniteScroll.InTray(12).Place.Stretch(38, 32, 48, 32);
        _noneItemObj.Place.Stretch(48, 48, 48, 48);
        Place.Stretch();
        var panel = Ui.Panel(null, _infiniteScroll, _noneItemObj.Hidden());
        panel.Place.Stretch();
        this.Put(panel);
    }

    /// <summary>
    /// Each row gets its scroll list before the caller's own setup runs.
    /// </summary>
    public void Fill(Action<ItemListItemPresenter> setUp) => _infiniteScroll.Fill(_listItem, item =>
        {
            var row = item.Get<ItemListItemPresenter>()!;
            row.SetInfiniteScroll(_infiniteScroll);
            setUp(row);
        });

    public void SetRows(IReadOnlyList<IReadOnlyList<ItemDTO>> rows)
    {
        _infiniteScroll.UpdateItemData(rows);
        // This counts rows, not items. The presenter's rows come from Chunk, which yields no empty
        // ones, so zero rows means zero items.
        _noneItemObj.Object.Active = rows.Count == 0;
    }

    public void MoveAt(int row) => _infiniteScroll.MoveAt(row);
}
