/*
 * Connects a recycled list cell to its rank icon and view. SetRank stores the player's rank, and
 * each UpdateItem compares it with the row the cell now shows.
 */
using Tarvo.Interface;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class CollectorRankListItemPresenter : BasePresenter, IScrollItem
{
    /// <summary>
    /// Its Initialize isn't called here, so it shows the row's rank and doesn't follow the
    /// player's.
    /// </summary>
    readonly CollectorRankIconPresenter _collectorRankIconPresenter = new();
    readonly CollectorRankListItemView _view;
    int _currentRank;

    public CollectorRankListItemPresenter()
    {
        _view = new(_collectorRankIconPresenter);
        _view.Object.Add(this);
    }

    public void SetRank(int rank) => _currentRank = rank;

    public void UpdateItem(object itemData, int index)
    {
        var row = (CollectorRankListItemView.CollectorRankItemData)itemData;
        _collectorRankIconPresenter.SetCollectorRankUseAssetName(row.Rank, row.AssetName);
        // A rank equal to the player's counts as reached.
        _view.UpdateItem(row, isReached: _currentRank >= row.Rank);
    }
}
