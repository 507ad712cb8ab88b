/*
 * Builds a dialog with two pages laid over each other, each shown and hidden by its own tab. The
 * owner sets the title through Initialize, adds one card per border through CreateBorderCountCell
 * and passes the days to SetDailyRankingList, which cuts them into rows for
 * DailyRankingListItemView. The player's overall result is filled in through MyRanking.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>Two pages: the overall result with the number of days in each border, and the calendar.</summary>
public sealed class RankingCalendarDialogView : DialogView
{
    const float PageHeight = 580;

    readonly CustomToggle _overallRankingTab = Ui.Tab("総合");
    readonly CustomToggle _dailyRankingTab = Ui.Tab("日別");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly GridGroup _rankedInCountCellParent = Ui.Grid(4, 264, 112, 20);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList();
    readonly Panel _panel;

    public RankingCalendarDialogView()
    {
        _rankedInCountCellParent.Align = LayoutAlign.UpperCenter;
        var overall = Ui.Column(
                MyRanking,
                Ui.Text(Type.Caption, "デイリーランキングの 入賞日数"),
                Ui.Scroll(Ui.Column(_rankedInCountCellParent).Padded(0, 10)).Grow().FillAcross()
            )
            .Gap(20);
        overall.Place.Stretch();
        _infiniteScroll.Place.Stretch();
        // Both pages share one frame as wide as a week of cells, so changing the tab does not
        // resize the dialog.
        var pages = new LayoutElement().Put(overall, _infiniteScroll).Wide(DailyRankingListItemView.Width).High(PageHeight);
        _panel = Ui.Dialog(
            "ランキング結果",
            DailyRankingListItemView.Width + 152,
            Ui.Tabs(_overallRankingTab, _dailyRankingTab).Wide(640).High(68),
            pages,
            Ui.Buttons(_closeButton)
        );
        Body(_panel);
        _overallRankingTab.ValueObservable.Subscribe(isOn => overall.Object.Active = isOn);
        _dailyRankingTab.ValueObservable.Subscribe(isOn => _infiniteScroll.Object.Active = isOn);
    }

    public MyRankingOverallView MyRanking { get; } = new();

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(Kind kind, string prefixDialogTitle) =>
        _panel.Title = $"{prefixDialogTitle}{RankingTexts.WordOf(kind)}ランキング結果";

    /// <param name="countValue">On how many days the player finished within these ranks.</param>
    public void CreateBorderCountCell(int borderMin, int borderMax, int countValue)
    {
        // A border from 1 to 1 reads as the single rank 1, while one from 2 to 10 shows both ends.
        var border = Ui.Row(
            Ui.Text(Type.Caption, borderMin == borderMax ? $"{borderMin}" : $"{borderMin} 〜 {borderMax}"),
            Ui.Text(Type.Note, "位")
        );
        var count = Ui.Row(Ui.Text(Type.Number with { Size = 40 }, $"{countValue}"), Ui.Text(Type.Note, "日"));
        var card = Ui.Card().Holding(Ui.Column(border.Gap(6), count.Gap(6)).Gap(0), new Padding(16, 16, 8, 8));
        // Gold marks the borders that the player reached on at least one day; null sets no tint.
        card.Tint = countValue > 0 ? Palette.Gold.Light(.5f) : null;
        _rankedInCountCellParent.Put(card);
    }

    public void SetDailyRankingList(IEnumerable<RankingDay> days)
    {
        // The list is stretched over its page and gets its size from the layout, so the panel is
        // arranged before the rows are made.
        Stage.Arrange(_panel);
        _infiniteScroll.Fill(ObjectTemplate.Of<DailyRankingListItemView>());
        // 30 days give four rows of 7 and one of 2. The rows count from the first day given, so a
        // column does not stand for a weekday.
        _infiniteScroll.UpdateItemData(days.Chunk(DailyRankingListItemView.HorizontalCount));
    }
}
