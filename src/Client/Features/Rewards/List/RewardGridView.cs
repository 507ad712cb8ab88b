/*
 * Holds a scrolling grid of rewards and sizes itself to the number of entries. CreateRows comes
 * first: it sets the size, fills the list with row presenters and returns them, so that the caller
 * can prepare them before UpdateItemData supplies the data.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>Rows of rewards. The view is no larger than necessary, and scrolls if there are many.</summary>
public sealed class RewardGridView : BaseView
{
    const int FewestColumns = 3;
    const float RowGap = 8;

    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<RewardListItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap);

    public RewardGridView()
    {
        _infiniteScroll.Place.Stretch();
        this.Put(_infiniteScroll);
    }

    /// <returns>The cells, in the order in which the list uses them.</returns>
    public IReadOnlyList<RewardListItemPresenter> CreateRows(int entryCount, int horizontalCount, float mostRows)
    {
        // Rounds up to whole rows, then limits them: 8 entries in 7 columns give (8 + 6) / 7 = 2,
        // and 30 give 5, which a mostRows of 2.6 cuts to 2.6. No entries still take one row.
        // Math.Clamp throws if mostRows is below 1.
        var rows = Math.Clamp((entryCount + horizontalCount - 1) / horizontalCount, 1, mostRows);
        // One or two entries still get the width of three columns. For the same reason as above,
        // horizontalCount must be at least FewestColumns.
        this.Room(
            RewardListItemView.WidthOf(Math.Clamp(entryCount, FewestColumns, horizontalCount)),
            rows * (RewardListIconPresenter.Height + RowGap) + 24
        );
        var cells = new List<RewardListItemPresenter>();
        _infiniteScroll.Fill(_scrollItem, cell =>
        {
            var row = cell.Get<RewardListItemPresenter>()!;
            row.SetInfiniteScroll(_infiniteScroll);
            // Must happen before the row gets data, because UpdateItem fills only the icons that
            // exist.
            row.CreateChildItems(horizontalCount);
            cells.Add(row);
        });
        return cells;
    }

    public void UpdateItemData(IEnumerable<object> rows, bool updateScroll = true) => _infiniteScroll.UpdateItemData(rows, updateScroll);

    public void MoveAt(int row) => _infiniteScroll.MoveAt(row);
}
