/*
 * Lays out seven day cells in a row and fills them from one array of days that the recycling list
 * hands over.
 */
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Interface;

namespace Tarvo.View;

/// <summary>A week of the calendar.</summary>
public sealed class DailyRankingListItemView : BaseScrollItemView, IScrollItem
{
    public const int HorizontalCount = 7;
    /// <summary>
    /// Seven cells of 152 and the six gaps of 16 between them: 7 * 168 - 16 = 1160.
    /// </summary>
    public const float Width = HorizontalCount * (DailyRankingCellView.Width + Gap) - Gap;
    const float Gap = 16;

    readonly DailyRankingCellView[] _cells = [.. Enumerable.Range(0, HorizontalCount).Select(static _ => new DailyRankingCellView())];

    public DailyRankingListItemView()
    {
        var row = Ui.Row([.. _cells.Select(static cell => cell.Object)]).Gap(Gap).Aligned(LayoutAlign.MiddleLeft);
        row.Place.Stretch();
        this.Put(row).Sized(Width, DailyRankingCellView.Height);
    }

    public void UpdateItem(object itemData, int index)
    {
        var days = (RankingDay[])itemData;
        foreach (var (column, cell) in _cells.Index())
        {
            // A last week of 3 days hides columns 3 to 6; the flag is set both ways because the
            // row is reused for full weeks.
            cell.Object.Active = column < days.Length;
            if (column < days.Length)
                cell.SetRankingData(days[column].Label, days[column].Number, days[column].BorderIndex);
        }
    }
}
