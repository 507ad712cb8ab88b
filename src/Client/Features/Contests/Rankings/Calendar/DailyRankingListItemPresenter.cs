/*
 * Shows an array of days in a fixed number of cells. Initialize creates the cells and must come
 * before UpdateItem, which only fills, shows or hides them.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of the calendar. The last may have fewer days than cells.</summary>
public sealed class DailyRankingListItemPresenter : BasePresenter, IScrollItem
{
    readonly DailyRankingListItemView _view = new();
    DailyRankingCellView[] _cells = [];

    public DailyRankingListItemPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Call it once: another call adds cells to the view without removing the old ones.
    /// </summary>
    public void Initialize(int horizontalCount) => _cells = [.. Enumerable.Range(0, horizontalCount).Select(_ => _view.CreateChildItem())];

    public void UpdateItem(object itemData, int index)
    {
        var days = (RankingDay[])itemData;
        foreach (var (column, cell) in _cells.Index())
        {
            // With 7 cells and 3 days, cells 0 to 2 are shown and 3 to 6 hidden. Setting both
            // states lets a short row become a full one again.
            cell.Object.Active = column < days.Length;
            if (column < days.Length)
                cell.SetRankingData(days[column].Label, days[column].Number, days[column].BorderIndex);
        }
    }
}
