using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>
/// The base of dialogs with a list of ranked players: tabs, the player's own row, and the list or a note that it is empty.
/// </summary>
public abstract class RankingListDialogView : DialogView
{
    protected readonly HorizontalGroup _rankingTabRoot;
    protected readonly Panel _panel;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(22);
    readonly SceneObject _noDataMessage = Ui.Layer("No data");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる", size: 32);
    readonly LayoutElement _list = new();

    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    Kind _kind;
    Toggle? _tabOfList;

    protected RankingListDialogView(MyRankingPresenter myRanking, params ReadOnlySpan<CustomToggle> tabs)
    {
        MyRanking = myRanking;
        _rankingTabRoot = Ui.Tabs(tabs);
        _rankingTabRoot.ExpandWidth = false;
        _infiniteScroll.Place.Stretch();
        _list.Put(_infiniteScroll, _noDataMessage).Wide(RankedPlayerView.Width);
        _panel = Ui.Dialog(
            "ランキング",
            RankedPlayerView.Width + 152,
            _rankingTabRoot.High(68),
            myRanking,
            _list,
            Ui.Row(_closeButton.Sized(320, 76))
        );
        this.Put(_outOfDialogCloseButton);
        Body(_panel);
    }

    public MyRankingPresenter MyRanking { get; }

    /// <summary>The selected tab.</summary>
    public Toggle? Tab => _rankingTabRoot.Get<ToggleGroup>()?.Current;

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>Without tabs, the list is taller.</summary>
    public void SetActiveTabs(bool isActive)
    {
        _rankingTabRoot.Object.Active = isActive;
        _list.High(isActive ? 500 : 592);
    }

    /// <summary>Selects the tab of the displayed list again, after another one couldn't be loaded.</summary>
    public void ReturnToTabOfList() => _tabOfList?.SetWithoutNotify(true);

    /// <summary>Shows the list, or says why there is none.</summary>
    public void UpdateRanking(bool isShowRanking, Kind kind)
    {
        (_kind, _infiniteScroll.Object.Active, _tabOfList) = (kind, isShowRanking, Tab);
        _noDataMessage.DestroyAllChildren();
        if (!isShowRanking)
            _noDataMessage.Put(Ui.Empty(RankingTexts.NoDataOf(kind)));
    }

    /// <summary>Replaces the cells with those for the current kind of ranking.</summary>
    public void CreateItems(Action<RankedCellPresenter> initialize)
    {
        var rankingCellPrefab = _kind switch
        {
            Kind.TowerProcess or Kind.Tournament => ObjectTemplate.Of<TowerRankingCellPresenter>(),
            Kind.MaxScoreAllOutBattle or Kind.TotalScoreAllOutBattle => ObjectTemplate.Of<AllOutBattleRankingCellPresenter>(),
            _ => ObjectTemplate.Of<RankingCellPresenter>(),
        };
        Stage.Arrange(_panel);
        _infiniteScroll.Fill(rankingCellPrefab, cell => initialize(cell.Get<RankedCellPresenter>()!));
    }

    /// <param name="first">The index of the row at which the list begins.</param>
    public void UpdateItems(IReadOnlyList<RankingDTO> rankingDTOs, int first)
    {
        _infiniteScroll.UpdateItemData(rankingDTOs);
        if (first > 0)
            _infiniteScroll.MoveAt(first);
    }
}
