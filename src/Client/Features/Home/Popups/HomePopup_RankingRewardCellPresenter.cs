/*
 * Fills the cell for one ranking. Initialize writes the ranking's label and the rank, then adds up
 * the rewards by item code and splits them into titles and other items. A title goes to the title
 * presenter, and each of the other items gets an icon.
 */
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

public sealed class HomePopup_RankingRewardCellPresenter : BasePresenter
{
    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly TitleItemPresenter _titleItemPresenter = new();
    readonly HomePopup_RankingRewardCellView _view;

    public HomePopup_RankingRewardCellPresenter()
    {
        _view = new(_titleItemPresenter);
        _view.Object.Add(this);
    }

    public void Initialize(RankingBorderRewardData reward, ContentsRankingMaster ranking)
    {
        var kind = (ContentsRankingMaster.KIND)ranking.Kind;
        _view.SetRanking(kind.GetValue<string>("LABEL") + kind.GetValue<string>("RANKING_REWARD_POPUP_LABEL"), reward.Ranking);
        // Summarize drops items without master data, so ItemMaster isn't null here. The lookup
        // runs the query once for all the reads below.
        var entries = Summarize(reward.RewardItems).ToLookup(static entry => entry.ItemMaster!.Kind == ItemMaster.ITEM_KIND.Title);
        _view.SetTitleActive(entries[true].Any());
        // The cell has room for one title. Of several, the one with the highest sort order is
        // shown.
        if (entries[true].LastOrDefault() is { ItemMaster: { } title })
            _titleItemPresenter.SetDataByMaster(_playerMasterModel.GetTitleMaster(title.KindCode));
        // Icons are only added, so a second Initialize on the same cell would append to the first
        // one's icons.
        foreach (var entry in entries[false])
            _view.CreateIcon().UpdateData(entry);
    }

    /// <summary>Adds up equal items, sorts them, and skips those that the master data doesn't have.</summary>
    IEnumerable<RewardItemPartDTO> Summarize(IEnumerable<ItemDTO> items) =>
        from item in items
        group item by item.ItemCode into same
        let master = _itemMasterModel.GetMasterByCode(same.Key)
        where master is not null
        orderby master.SortOrder
        select new RewardItemPartDTO
        {
            // Two rewards of 3 and 5 with the same code become one entry of 8.
            ItemCode = same.Key,
            Quantity = same.Sum(static item => item.Quantity),
            ItemMaster = master,
        };
}
