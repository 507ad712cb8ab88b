/*
 * Shows rank rewards in four icon slots that are created once and filled again by each call of
 * SetRewardItems.
 */
namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The rewards of a collector rank, side by side.</summary>
public sealed class RankRewardsView : BaseView
{
    const int Slots = 4;

    readonly ItemIconView[] _itemIconViews = [.. Enumerable.Range(0, Slots).Select(static _ => new ItemIconView())];

    public RankRewardsView(float iconSize)
    {
        this.With(new HorizontalGroup { Spacing = 6, Align = LayoutAlign.MiddleLeft });
        foreach (var icon in _itemIconViews)
            this.Put(icon.Room(iconSize, iconSize));
    }

    public void SetRewardItems(IReadOnlyList<CollectorRankListItemView.RewardData> rewards)
    {
        // Two rewards fill the first two slots and hide the others, so nothing stays from an
        // earlier call. Rewards after the fourth are not shown.
        foreach (var (place, icon) in _itemIconViews.Index())
        {
            icon.Object.Active = place < rewards.Count;
            if (place < rewards.Count)
                icon.Initialize(rewards[place].AssetName, rewards[place].Amount, raycastTarget: false);
        }
    }
}
