using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>What the dialogs with a list of ranked players share: the tabs, the player's own row, and the list or a word on its absence.</summary>
public abstract class RankingListDialogView : DialogView
{
    protected readonly HorizontalGroup _rankingTabRoot;
    protected readonly Panel _panel;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(14);
    readonly SceneObject _noDataMessage = Ui.Layer("No data");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly LayoutElement _list = new();

    protected RankingListDialogView(MyRankingView myRankingView, params ReadOnlySpan<CustomToggle> tabs)
    {
        MyRanking = new(myRankingView);
        _rankingTabRoot = Ui.Tabs(tabs);
        _rankingTabRoot.ExpandWidth = false;
        _infiniteScroll.Place.Stretch();
        _list.Put(_infiniteScroll, _noDataMessage).Wide(RankedPlayerView.Width);
        _panel = Ui.Dialog(
            "ランキング",
            RankedPlayerView.Width + 152,
            _rankingTabRoot.High(68),
            myRankingView,
            _list,
            Ui.Buttons(_closeButton)
        );
        Body(_panel);
    }

    public MyRankingPresenter MyRanking { get; }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Without tabs the list takes their room.</summary>
    public void SetActiveTabs(bool isActive)
    {
        _rankingTabRoot.Object.Active = isActive;
        _list.High(isActive ? 440 : 532);
    }

    /// <param name="maxLevel">The last floor of the ranked tower.</param>
    /// <param name="centre">The row that is brought into view.</param>
    public void UpdateRanking(IReadOnlyList<RankingDTO> rankingDTOs, Kind kind, int maxLevel, int centre = 0)
    {
        _noDataMessage.DestroyChildren();
        _infiniteScroll.Object.Active = rankingDTOs.Count > 0;
        if (rankingDTOs.Count == 0)
        {
            _noDataMessage.Put(Ui.Empty(RankingTexts.NoDataOf(kind)));
            return;
        }
        Stage.Arrange(_panel);
        _infiniteScroll.Fill(ObjectTemplate.Of<RankingCellPresenter>(), cell =>
            cell.Get<RankingCellPresenter>()!.Initialize(kind, maxLevel)
        );
        _infiniteScroll.UpdateItemData(rankingDTOs);
        if (centre > 0)
            _infiniteScroll.MoveAt(centre - 1);
    }
}
