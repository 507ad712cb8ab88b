/*
 * Connects one cell of the shop list with the product it currently shows. UpdateItem hands the
 * cell a product, and UpdateData picks the picture and background and passes them to the view. The
 * product is kept in _dto, which both tap observables read at the time of the tap, so a
 * subscription made once per cell follows the cell through reuse.
 */
using Tarvo.Data.Container;
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>A product that is sold for money.</summary>
public sealed class PaymentShopItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ShopShareAssets _shopShareAssets;

    readonly ItemIconPresenter _itemIconPresenter = new();
    PaymentDTO? _dto;

    public PaymentShopItemPresenter()
    {
        View = new(_itemIconPresenter);
        View.Object.Add(this);
    }

    public PaymentShopItemView View { get; }
    public Observable<PaymentDTO> ClickItemObservable => View.SelectObservable.Select(_ => _dto!);

    /// <summary>Sent on a tap on greyed-out goods: whether they are grey because the player can't hold more of them.</summary>
    public Observable<bool> GrayCoverObservable => View.GrayOutObservable.Select(_ => _dto!.IncludedPossessionLimitItem);

    public void UpdateItem(object itemData, int index) => UpdateData((PaymentDTO)itemData);

    public void UpdateData(PaymentDTO dto)
    {
        // Nothing is redrawn for a product equal to the current one, so a change becomes visible
        // only through a DTO that compares unequal.
        if (dto == _dto)
            return;
        _dto = dto;
        var master = dto.PaymentMaster;
        // The product's own asset comes first, then the asset of its first reward item, and an
        // empty name if there is no reward or no master for it.
        var picture =
            master.ProductAssetName is { Length: > 0 } own ? own
            : dto.PaymentProductRewardItemMasters is [var first, ..] ? _itemMasterModel.GetMasterByCode(first.ItemCode)?.AssetName ?? ""
            : "";
        // A reused cell may change between pack and single item, so the pack image and the icon
        // are both set each time.
        View.SetPackImage(master.IsPack ? picture : null);
        _itemIconPresenter.SetActive(!master.IsPack);
        if (!master.IsPack)
            _itemIconPresenter.Initialize(picture, 0, false);
        View.UpdateData(dto, _shopShareAssets.GetPaymentShopItemBg(master.BgAssetName));
    }
}
