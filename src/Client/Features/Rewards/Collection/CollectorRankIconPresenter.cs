/*
 * Draws a collector rank as a number on a book image. After Initialize it follows the player's
 * seal count and book updates, while other callers can skip that and set a fixed rank. The three
 * setters form a chain that ends in the view.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>A collector rank: the number of seals in the album, on the book for that rank.</summary>
public sealed class CollectorRankIconPresenter : BasePresenter
{
    [Inject]
    readonly CollectionMastersModel _collectionMastersModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly SealModel _sealModel;

    readonly CollectorRankIconView _view;

    public CollectorRankIconPresenter()
        : this(new CollectorRankIconView()) { }

    public CollectorRankIconPresenter(CollectorRankIconView view)
    {
        _view = view;
        view.Object.Add(this);
    }

    /// <summary>Follows the player's own rank.</summary>
    public void Initialize()
    {
        // The first value is skipped, and only true leads to a redraw. The flag is then set back
        // to false, which the filter drops, so this doesn't trigger itself.
        _collectionBookModel
            .OnUpdatedBookImageObservable.Skip(1)
            .Where(static isUpdated => isUpdated)
            .Subscribe(_ =>
            {
                SetCollectorRank();
                _collectionBookModel.UpdateBookImage(false);
            })
            .AddTo(this);
        // The prepended 0 only causes the first draw at once; its value is ignored, and the rank
        // is counted anew each time.
        _sealModel.OnUpdatedSealCountObservable.Prepend(0).Subscribe(_ => SetCollectorRank()).AddTo(this);
    }

    public void SetCollectorRank() => SetCollectorRank(_sealModel.CollectorRank(), _collectionBookModel.Collection.CollectionLevelCode);

    /// <summary>
    /// An unknown code gives an empty asset name.
    /// </summary>
    public void SetCollectorRank(int rank, string collectorRankMasterCode) =>
        SetCollectorRankUseAssetName(rank, _collectionMastersModel.GetLevelMaster(collectorRankMasterCode)?.AssetName ?? "");

    public void SetCollectorRankUseAssetName(int rank, string assetName) => _view.SetRank(rank, assetName).Forget();
}
