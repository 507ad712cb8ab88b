using Tarvo.Model;
using RewardData = Tarvo.View.Shared.CollectionBonus.CollectorRankListItemView.RewardData;

namespace Tarvo.Presenter.Shared;

static class CollectorRanks
{
    /// <summary>Returns how many of the player's seals count for the album.</summary>
    public static int CollectorRank(this SealModel seals) =>
        seals.Seals.Count(static seal => seal.SealMaster is { IsExcludeCollection: false });

    /// <summary>Returns the rewards of a level; empty for null.</summary>
    public static IReadOnlyList<RewardData> RewardsOf(this CollectionBookDTO book, CollectionLevelMaster? level, ItemModel items) =>
        [
            .. from reward in book.LevelRewardItemMasters
            where reward.CollectionLevelCode == level?.Code
            let item = items.GetItemByCode(reward.ItemCode)
            where item is not null
            select new RewardData(item.ItemMaster.AssetName, reward.ItemAmount),
        ];
}
