/*
 * Shows one collector rank as a card with its badge, the number of seals it takes, a stamp once it
 * is reached, and its rewards. The badge comes in from the presenter, which also updates it, while
 * UpdateItem fills in the rest.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared.CollectionBonus;

public sealed class CollectorRankListItemView : BaseScrollItemView
{
    /// <summary>
    /// Also passed to SetRows by the rank dialog, so rows and cells keep the same height.
    /// </summary>
    public const float Height = 124;

    public sealed record RewardData(string AssetName, int Amount);

    /// <summary>A collector rank and its rewards.</summary>
    public sealed record CollectorRankItemData(int Rank, string AssetName, IReadOnlyList<RewardData> Rewards);

    readonly Label _goalText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly RankRewardsView _rewards = new(92);
    readonly Label _rewardedStamp = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "達成", TextAlign.MiddleLeft);
    readonly Card _card = Ui.Card();

    public CollectorRankListItemView(Component badge)
    {
        var words = Ui.Column(_goalText.FillAcross(), _rewardedStamp.FillAcross()).Gap(2);
        _card.Holding(Ui.Row(badge.Room(108, 108), words.Grow(), _rewards).Gap(24), new Padding(20, 24, 0, 0));
        _card.Place.Stretch();
        this.Put(_card).Sized(ListDialogView.RowWidth, Height);
    }

    /// <summary>
    /// Cells are reused for other rows, so each state is set both ways: an unreached row hides the
    /// stamp and resets the tint to null.
    /// </summary>
    public void UpdateItem(CollectorRankItemData row, bool isReached)
    {
        _goalText.Text = $"シールを{row.Rank}枚集める";
        _rewardedStamp.Object.Active = isReached;
        _card.Tint = isReached ? Palette.Mint.Light(.65f) : null;
        _rewards.SetRewardItems(row.Rewards);
    }
}
