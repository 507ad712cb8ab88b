using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>What each rank of collectors brings.</summary>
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
        var rewards = book.LevelRewardItemMasters.ToLookup(static reward => reward.CollectionLevelCode);
        CollectorRankItemData[] rows =
        [
            .. book.LevelMasters.Select(level => new CollectorRankItemData(
                level.Level,
                level.AssetName,
                [
                    .. rewards[level.Code]
                        .Select(reward => (_itemModel.GetItemByCode(reward.ItemCode)?.ItemMaster.AssetName ?? "", reward.ItemAmount)),
                ]
            )),
        ];
        _view.SetRows(_baseItem, CollectorRankListItemPresenter.Height, rows, row =>
            row.Get<CollectorRankListItemPresenter>()!.SetRank(rank)
        );
        // The rank that comes next stands in the middle.
        _view.MoveAt(Math.Max(0, rows.Count(row => row.Rank <= rank) - 2));
    }
}
