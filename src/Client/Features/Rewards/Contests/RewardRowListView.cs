/*
 * Shows reward rows in a recycling list, or a note when there are none. Show may be called
 * repeatedly, as the reward dialog does on each change of tab, and replaces the rows each time.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A list of goals with their rewards.</summary>
public sealed class RewardRowListView : BaseView
{
    public const float DialogWidth = ContentsRewardCellView.Width + 152;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);
    readonly EmptyNote _emptyNote;
    bool _hasCells;

    public RewardRowListView(string whenEmpty)
    {
        _emptyNote = Ui.Empty(whenEmpty);
        _infiniteScroll.Place.Stretch();
        this.Put(_infiniteScroll, _emptyNote.Hidden()).Sized(ContentsRewardCellView.Width, 580);
    }

    /// <param name="first">The first visible row.</param>
    public void Show(IReadOnlyList<RewardRow> rows, int first = 0)
    {
        // The cells are set up on the first call only; later calls just exchange the data.
        if (!_hasCells)
            _infiniteScroll.Fill(ObjectTemplate.Of<ContentsRewardCellPresenter>(), cell =>
                cell.Get<ContentsRewardCellView>()!.Initialize(_infiniteScroll.ScrollRect)
            );
        _hasCells = true;
        _emptyNote.Object.Active = rows.Count == 0;
        _infiniteScroll.UpdateItemData(rows);
        // Callers may pass the -1 of a failed search, which becomes the top row. The move follows
        // the update because the index refers to the new rows.
        _infiniteScroll.MoveAt(Math.Max(0, first));
    }
}
