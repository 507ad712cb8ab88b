using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>What each rank of collectors brings.</summary>
public sealed class CollectorRankDialogPresenter : BaseDialogPresenter
{
    static readonly ObjectTemplate _baseItem = ObjectTemplate.Of<CollectorRankListItemPresenter>();

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealModel _sealModel;

    readonly ListDialogView _view;

    public CollectorRankDialogPresenter()
        : this(new ListDialogView("コレクターランク")) { }

    CollectorRankDialogPresenter(ListDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not CollectionBonusDialogData { CollectionBook: var book })
            return;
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
        _view.SetRows(_baseItem, rows, row => row.Get<CollectorRankListItemPresenter>()!.SetRank(rank));
        _view.MovePos(rows.Length == 0 ? 0 : 1 - Math.Min((rank + 1f) / rows.Length, 1));
    }
}
