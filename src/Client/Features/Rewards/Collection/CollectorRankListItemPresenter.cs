using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.View.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class CollectorRankListItemPresenter : BasePresenter, IScrollItem
{
    public const float Height = 124;

    readonly CollectorRankIconPresenter _collectorRankIconPresenter = new();
    readonly Label _goalText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly RankRewardsView _rewards = new(92);
    readonly Label _rewardedStamp = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "たっせい！", TextAlign.MiddleLeft);
    readonly Card _card = Ui.Card();
    int _currentRank;

    public CollectorRankListItemPresenter()
    {
        var words = Ui.Column(_goalText.FillAcross(), _rewardedStamp.FillAcross()).Gap(2);
        _card.Holding(Ui.Row(_collectorRankIconPresenter.Room(108, 108), words.Grow(), _rewards).Gap(24), new Padding(20, 24, 0, 0));
        _card.Place.Stretch();
        Place.Sized(ListDialogView.RowWidth, Height);
        Object.Put(_card);
    }

    public void SetRank(int rank) => _currentRank = rank;

    public void UpdateItem(object itemData, int index)
    {
        var row = (CollectorRankItemData)itemData;
        _collectorRankIconPresenter.SetCollectorRankUseAssetName(row.Rank, row.AssetName);
        _goalText.Text = $"シールを {row.Rank}枚 集める";
        _rewardedStamp.Object.Active = _currentRank >= row.Rank;
        _card.Tint = _currentRank >= row.Rank ? Palette.Mint.Light(.65f) : null;
        _rewards.SetRewardItems(row.Rewards);
    }
}
