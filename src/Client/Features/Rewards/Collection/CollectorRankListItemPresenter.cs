using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class CollectorRankListItemPresenter : BasePresenter, IScrollItem
{
    const int RewardSlots = 4;

    readonly CollectorRankIconPresenter _collectorRankIconPresenter = new();
    readonly ItemIconView[] _itemIconViews = [.. Enumerable.Range(0, RewardSlots).Select(static _ => new ItemIconView())];
    readonly Label _rewardedStamp = Ui.Text(Type.Heading with { Color = Palette.MintDeep }, "たっせい！");
    int _currentRank;

    public CollectorRankListItemPresenter()
    {
        var icons = Ui.Row([.. _itemIconViews.Select(static icon => icon.Sized(100, 100).Object)]);
        icons.Align = LayoutAlign.MiddleLeft;
        var card = Ui.Card(
            _collectorRankIconPresenter.Spot(24, 10, 112, 112),
            icons.Spot(180, 16, 480, 100),
            _rewardedStamp.Spot(680, 16, 180, 100)
        );
        card.Place.Stretch();
        Place.Sized(880, 132);
        Object.Put(card);
    }

    public void SetRank(int rank) => _currentRank = rank;

    public void UpdateItem(object itemData, int index)
    {
        var row = (CollectorRankItemData)itemData;
        _collectorRankIconPresenter.SetCollectorRankUseAssetName(row.Rank, row.AssetName);
        _rewardedStamp.Object.Active = _currentRank >= index;
        foreach (var (place, icon) in _itemIconViews.Index())
        {
            icon.Object.Active = place < row.Rewards.Count;
            if (place < row.Rewards.Count)
                icon.Initialize(row.Rewards[place].AssetName, row.Rewards[place].Amount, raycastTarget: false);
        }
    }
}
