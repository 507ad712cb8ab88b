/*
 * Builds the dialog with two pages in one space, of which the tabs show one or the other. The view
 * only exposes its buttons and tabs as streams; RankingCalendarDialogPresenter subscribes to them
 * and calls back to switch pages. It also creates the presenter of the overall result, which
 * shares its view with the first page. Cells for the borders are copied into a grid one at a time,
 * while the days go through a recycling list that needs CreateItems before UpdateItems.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>Two pages: the overall result with the number of days in each border, and the calendar.</summary>
public sealed class RankingCalendarDialogView : DialogView
{
    const float PageHeight = 580;

    readonly CustomToggle _overallRankingTab = Ui.Tab("総合");
    readonly CustomToggle _dailyRankingTab = Ui.Tab("日別");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly GridGroup _rankedInCountCellParent = Ui.Grid(4, 264, 112, 20);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList();
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    /// <summary>
    /// Used both by the MyRanking presenter and by the overall page, so what the presenter writes
    /// appears there directly.
    /// </summary>
    readonly MyRankingOverallView _myRankingView = new();
    readonly VerticalGroup _overallRankingParent;
    readonly Panel _panel;

    public RankingCalendarDialogView()
    {
        _rankedInCountCellParent.Align = LayoutAlign.UpperCenter;
        MyRanking = new(_myRankingView);
        _overallRankingParent = Ui.Column(
                _myRankingView,
                Ui.Text(Type.Caption, "デイリーランキングの入賞日数"),
                Ui.Scroll(Ui.Column(_rankedInCountCellParent).Padded(0, 10)).Grow().FillAcross()
            )
            .Gap(20);
        _overallRankingParent.Place.Stretch();
        _infiniteScroll.Place.Stretch();
        // Both pages stretch over this one element, so they would overlap if they were active
        // together.
        var pages = new LayoutElement().Put(_overallRankingParent, _infiniteScroll).Wide(DailyRankingListItemView.Width).High(PageHeight);
        _panel = Ui.Dialog(
            "ランキング結果",
            DailyRankingListItemView.Width + 152,
            Ui.Tabs(_overallRankingTab, _dailyRankingTab).Wide(640).High(68),
            pages,
            Ui.Buttons(_closeButton)
        );
        // Put in before the body, so that the panel lies over it and only clicks beside the panel
        // reach it.
        this.Put(_outOfDialogCloseButton);
        Body(_panel);
    }

    public MyRankingOverallPresenter MyRanking { get; }
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked;
    /// <summary>
    /// Each tab's stream carries its own on or off state, which is passed unchanged to the Show
    /// method of its page. Changing tabs therefore takes two events, one that hides a page and one
    /// that shows the other.
    /// </summary>
    public Observable<bool> OnOverallRankingTabObservable => _overallRankingTab.ValueObservable;
    public Observable<bool> OnDailyRankingTabObservable => _dailyRankingTab.ValueObservable;

    public void Initialize(Kind kind, string prefixDialogTitle) =>
        _panel.Title = $"{prefixDialogTitle}{RankingTexts.WordOf(kind)}ランキング結果";

    public void ShowOverallParent(bool isShow) => _overallRankingParent.Object.Active = isShow;

    /// <summary>
    /// Hides the list as a whole; its rows and their data are left alone.
    /// </summary>
    public void ShowDailyParent(bool isShow) => _infiniteScroll.Object.Active = isShow;

    /// <param name="index">The index of the player's border; -1 for none.</param>
    public void SetRankingBG(int index) => _myRankingView.SetRankingBG(index);

    /// <summary>
    /// Copies the cell's template into the grid of the overall page. The caller fills in the texts,
    /// as the new cell has none for its border and count.
    /// </summary>
    public OverallRankedInCountCellView CreateBorderCountCell() =>
        ObjectTemplate.Of<OverallRankedInCountCellView>().Copy<OverallRankedInCountCellView>(_rankedInCountCellParent);

    /// <summary>
    /// Arranges the panel before filling the list, so the list is filled with its layout already
    /// done. The action receives the presenter found on the row, which must be present.
    /// </summary>
    public void CreateItems(Action<DailyRankingListItemPresenter> initialize)
    {
        Stage.Arrange(_panel);
        _infiniteScroll.Fill(ObjectTemplate.Of<DailyRankingListItemPresenter>(), row =>
            initialize(row.Get<DailyRankingListItemPresenter>()!)
        );
    }

    /// <summary>
    /// Each array is one row of the calendar, with at most HorizontalCount days.
    /// </summary>
    public void UpdateItems(IEnumerable<RankingDay[]> rankings) => _infiniteScroll.UpdateItemData(rankings);
}
