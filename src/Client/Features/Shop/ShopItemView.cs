using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>A card with goods, what is left of them, and their price to press.</summary>
public sealed class ShopItemView : BaseScrollItemView
{
    public const float PictureSize = 140;
    const float NameWidth = 295;

    readonly Label _nameText = Ui.Text(Type.Heading with { Wrap = true });
    readonly Label _buyCountText = Ui.Text(Type.Note);
    readonly Label _termText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _priceLabelText = Ui.Text(Type.OnPicture with { Size = 22 }, "価格");
    readonly Image _currencyImage = new() { TakesHits = false };
    readonly Badge _badge = Ui.Badge();
    readonly CustomButton _selectButton = Ui.Gold("0", size: 30);
    CancellationTokenSource? _loading;

    public ShopItemView(GoodsPicture picture)
    {
        _badge.Place.Pin(1, 1).At(-12, -12);
        _badge.Place.Pivot = new(1, 1);
        _currencyImage.Place.Pin(0, .5f).At(14, 0).Sized(46, 46);
        _priceLabelText.Place.Pin(0, .5f).At(18, 0).Sized(52, 40);
        _selectButton.Put(_currencyImage, _priceLabelText);
        var card = Ui.Card(
            picture.Spot(95, 40, PictureSize, PictureSize),
            _nameText.Spot(18, 184, NameWidth, 54),
            _buyCountText.Spot(18, 236, 295, 34),
            _termText.Spot(20, 10, 140, 30),
            _selectButton.Spot(26, 284, 279, 72)
        );
        card.Place.Stretch();
        this.Put(card, _badge).Sized(331, 380);
    }

    public Observable<Unit> SelectObservable => _selectButton.Clicked;

    /// <summary>Taps on what can't be bought now.</summary>
    public Observable<Unit> GrayOutObservable => _selectButton.OnPointerClickWhenNotInteractableObservable();

    public void UpdateData(ShopItemDTO item)
    {
        var master = (item.ShopRandomItemMaster ?? item.ShopItemMaster)!;
        SetName(master.DisplayName);
        var left = item.HasLimit ? $"残り{item.Stock}/{master.Stock}回" : "";
        _buyCountText.Text = $"{left}　{master.ResetKind.GetValue<string>("LABEL")}".Trim('　');
        _termText.Text = SaleTerm.Text("あと", item.ExpireAt);
        _badge.Text =
            item.IsSoldOut ? ""
            : item.IsFree ? "無料"
            : item.IsNew ? "NEW"
            : item.IsHot ? "人気"
            : "";
        SetPrice(item);
    }

    /// <summary>A name grows smaller first, then takes a second line.</summary>
    void SetName(string name)
    {
        const float smallest = 20;
        var size = NameWidth / Math.Max(1, name.Length);
        _nameText.FontSize = Math.Clamp(size, smallest, Type.Heading.Size);
        _nameText.Align = size < smallest ? TextAlign.MiddleLeft : TextAlign.Centered;
        _nameText.Text = name;
    }

    void SetPrice(ShopItemDTO item)
    {
        var canBuy = !item.IsSoldOut && !item.IncludedPossessionLimitItem;
        var isPaidGem = item is { IsFree: false, CurrencyItemMaster.Kind: ItemMaster.ITEM_KIND.PaidGem };
        _selectButton.Interactable = canBuy;
        _selectButton.Say(
            !canBuy ? (item.IncludedPossessionLimitItem ? "所持済" : "購入済")
            : item.IsFree ? "無料"
            : $"{(isPaidGem ? "有償 " : "")}{item.ShopCurrencyMasters[0].ItemAmount}"
        );
        _priceLabelText.Object.Active = canBuy && item.IsFree;
        _currencyImage.Object.Active = canBuy && !item.IsFree;
        if (item is { IsFree: false, CurrencyItemMaster: { } currency })
            SetImage(_currencyImage, currency.AlphaAssetName, cancellation: Tasks.Renew(ref _loading, Gone).Token).Forget();
    }
}
