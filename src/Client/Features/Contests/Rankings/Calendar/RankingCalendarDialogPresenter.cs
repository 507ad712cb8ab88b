/*
 * Fills the calendar dialog from its model and the master data of the ranking. Initialize builds
 * one list of borders, and an index into that list is what selects the overall background and
 * marks each day's result. The same list yields the counts of days per border. The days themselves
 * come from CreateDailyRankingData, which turns the ranking's period and the player's records into
 * one entry per day, and they reach the view in rows. When the dialog is answered, WaitButton
 * clears the title prefix held by the model.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the player's results in a daily ranking: overall, and for each day.</summary>
public sealed class RankingCalendarDialogPresenter : BaseDialogPresenter<RankingCalendarDialogView>
{
    [Inject]
    readonly ContentsRankingCalendarDialogModel _model;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    public RankingCalendarDialogPresenter() =>
        AnswerOn(_view.CloseButtonObservable.Merge(_view.OutOfDialogCloseButtonObservable), ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var (overall, daily) = (_model.MyRankingDTO, _model.DailyRankingDTOs);
        _view.Initialize(_model.Kind, _model.PrefixDialogTitle);
        _view.MyRanking.Initialize(overall, _model.Kind, _model.ReferenceCode);

        // Sorting by RankMin puts the best border at index 0, which is the order that
        // RankingShareAssets uses for its backgrounds. Filtering or sorting differently would
        // shift the colours. A ranking without borders gives an empty list.
        var borders = (_contentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode(_model.RankingCode) ?? [])
            .Where(static border => border.RankMax != 0)
            .OrderBy(static border => border.RankMin)
            .ToList();
        SetBorderCount(borders);
        // A missing overall result is looked up as rank 0. FindIndex returns -1 if no border
        // matches, and the view then hides the background.
        _view.SetRankingBG(borders.FindIndex(border => border.IsRankInBorder(overall?.Rank ?? 0)));

        if (_contentsRankingMasterModel.GetContentsRankingMaster(_model.RankingCode) is { } ranking)
            SetDailyRankingList(CreateDailyRankingData(ranking, daily, borders));
        _view.OnOverallRankingTabObservable.Subscribe(_view.ShowOverallParent).AddTo(this);
        _view.OnDailyRankingTabObservable.Subscribe(_view.ShowDailyParent).AddTo(this);
    }

    /// <summary>
    /// Adds one cell per border, best first, and counts the days whose rank lies in it. Each call
    /// appends cells, so it runs once per dialog.
    /// </summary>
    void SetBorderCount(List<ContentsRankingBorderMaster> borderMasterList)
    {
        foreach (var border in borderMasterList)
            _view
                .CreateBorderCountCell()
                .SetTexts(border.RankMin, border.RankMax, _model.DailyRankingDTOs.Count(day => border.IsRankInBorder(day.Rank)));
    }

    /// <summary>
    /// The rows must exist before they get data. Chunk splits seven days into rows of 4 and 3, so
    /// the last row can be shorter than HorizontalCount.
    /// </summary>
    void SetDailyRankingList(List<RankingDay> rankings)
    {
        _view.CreateItems(static row => row.Initialize(DailyRankingListItemView.HorizontalCount));
        _view.UpdateItems(rankings.Chunk(DailyRankingListItemView.HorizontalCount));
    }

    /// <summary>
    /// The prefix is cleared only after the button is known, as the title was built from it in
    /// Initialize.
    /// </summary>
    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        _model.SetPrefixDialogTitle("");
        return button;
    }

    /// <summary>Returns every day of the ranking's period; none if the ranking has no beginning or no end.</summary>
    public static List<RankingDay> CreateDailyRankingData(
        ContentsRankingMaster ranking,
        IReadOnlyList<DairyRankingDTO> rankingDTOs,
        List<ContentsRankingBorderMaster> borders
    )
    {
        if (ranking.BeginningDate == DateTime.MinValue || ranking.EndDate == DateTime.MaxValue)
            return [];
        // Times are cut off on both sides, so a record made late in the evening still matches its
        // day. A lookup gives an empty sequence for a day without a record, where a dictionary
        // would throw, and it accepts several records for one day.
        var (first, records) = (ranking.BeginningDate.Date, rankingDTOs.ToLookup(static record => record.DateTime.Date));
        // Both ends count: a period from Monday to the following Sunday has a difference of 6 and
        // gives 7 days. An end before the beginning gives no days, because Range would throw on a
        // negative count.
        return [.. Enumerable.Range(0, Math.Max(0, (ranking.EndDate.Date - first).Days + 1)).Select(Day)];

        RankingDay Day(int index)
        {
            // The first record of a day wins, and a day without one gets rank 0 and the label "-".
            // A rank outside the borders becomes "圏外", and any other is shown as its number.
            var rank = records[first.AddDays(index)].FirstOrDefault()?.Rank ?? 0;
            var border = borders.FindIndex(border => border.IsRankInBorder(rank));
            return new(
                rank == 0 ? "-"
                    : border < 0 ? "圏外"
                    : $"{rank}",
                index + 1,
                border
            );
        }
    }
}
