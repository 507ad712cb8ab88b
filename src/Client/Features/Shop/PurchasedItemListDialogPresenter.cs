using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Lists the items of a purchase, with the player's amounts before and after.</summary>
public sealed class PurchasedItemListDialogPresenter : BaseDialogPresenter<PurchasedItemListDialogView, PurchasedItemListDialogData>
{
    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly Purse _purse;

    /// <summary>The target holds the goods from before the purchase, since the answer has already been merged.</summary>
    protected override void Initialize(PurchasedItemListDialogData data)
    {
        var target = data.TargetShopItemDTO;
        var buyCount = Math.Max(1, target.Stock - (data.PurchaseItemDTO.ShopItems is [var now, ..] ? now.Stock : target.Stock));
        _view.SetItemName(target.Master.DisplayName);
        foreach (var (item, amount) in _itemMasterModel.WithAmounts(_shopModel.GetRewards(target)))
            _view.CreateRow().SetContent(CreatePurchasedItemData(item, amount * buyCount));
        AnswerOn(_view.OkObservable, ButtonMode.OK);
    }

    /// <param name="bought">The amount for an item that isn't in the answer.</param>
    MiniPurchasedShopItemView.PurchasedItemData CreatePurchasedItemData(ItemMaster item, int bought) =>
        new(
            item,
            _data.PurchaseItemDTO.RewardDTO?.Items.FirstOrDefault(row => row.ItemCode == item.Code)?.Quantity ?? bought,
            item.IsUnit || item.IsSeal ? null : _purse.GetInventoryItemAmount(item)
        );
}
