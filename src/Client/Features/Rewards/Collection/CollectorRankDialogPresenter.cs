/*
 * Builds one row for each level of the collection book and scrolls to the player's place among
 * them. The rank is a number of seals, compared with each level's Level. With five levels reached
 * the list moves to index 3, so the last two reached ones stay above the next; with two or fewer
 * it stays at 0.
 */
using Tarvo.Model;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>Lists the rewards of all collector ranks.</summary>
public sealed class CollectorRankDialogPresenter : BaseDialogPresenter<ListDialogView, CollectionBonusDialogData>
{
    static readonly ObjectTemplate _baseItem = ObjectTemplate.Of<CollectorRankListItemPresenter>();

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealModel _sealModel;

    public CollectorRankDialogPresenter()
        : this(new ListDialogView("コレクターランク")) { }

    CollectorRankDialogPresenter(ListDialogView view)
        : base(view) => AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(CollectionBonusDialogData data)
    {
        var book = data.CollectionBook;
        var rank = _sealModel.CollectorRank();
        CollectorRankListItemView.CollectorRankItemData[] rows =
        [
            .. book.LevelMasters.Select(level => new CollectorRankListItemView.CollectorRankItemData(
                level.Level,
                level.AssetName,
                book.RewardsOf(level, _itemModel)
            )),
        ];
        // Each cell compares its row with this rank, so it needs the rank before its first
        // UpdateItem.
        _view.SetRows(_baseItem, CollectorRankListItemView.Height, rows, row => row.Get<CollectorRankListItemPresenter>()!.SetRank(rank));
        // Put the next rank in the middle.
        _view.MoveAt(Math.Max(0, rows.Count(row => row.Rank <= rank) - 2));
    }
}
