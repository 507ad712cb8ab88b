/*
 * Draws the card of one offer, from its background to its price button. UpdateData refreshes the
 * whole card and ends with SetPrice, which arranges the button for free goods, paid gems or other
 * currencies. For a confirmation, RefuseTaps must be called before UpdateData, because the price
 * is gathered only if the flag is already set by then.
 */
using Tarvo.Art;

namespace Tarvo.View.Shop;

public sealed class ShopItemView : GoodsCardView
{
    readonly Label _priceLabelText = Ui.Text(Type.Tag with { Size = 20 });
    readonly Image _currencyImage = new() { TakesHits = false };
    readonly Component _freeBadge;
    string _background = "";
    bool _isForConfirmation;

    /// <param name="freeBadge">The badge on the price.</param>
    public ShopItemView(SceneObject icon, Component freeBadge)
        : base(icon)
    {
        _freeBadge = freeBadge;
        _backgroundImage.Hidden();
        _currencyImage.Place.Pin(0, .5f).At(16, 2).Sized(48, 48);
        _priceLabelText.Place.Pin(1, .5f).At(-14, 0).Sized(64, 30);
        _priceButton.Put(_currencyImage, _priceLabelText).Marked(freeBadge);
    }

    public override void RefuseTaps()
    {
        base.RefuseTaps();
        // Switches off the badge's holder, so the badge disappears with it.
        _freeBadge.Object.Parent!.Active = false;
        _isForConfirmation = true;
    }

    public void UpdateData(ShopItemDTO item)
    {
        var master = item.Master;
        // Loads the background only when its name changes, so refreshing a card doesn't load the
        // same picture again.
        if (master.BackgroundAssetName != _background)
        {
            _background = master.BackgroundAssetName;
            _backgroundImage.Object.Active = _background.Length > 0;
            if (_background.Length > 0)
                SetImage(_backgroundImage, _background).Forget();
        }
        SetName(master.DisplayName);
        // With 2 of 5 purchases left this reads 残り2/5回. Goods without a limit show no count.
        SetCount(item.HasLimit ? $"残り{item.Stock}/{master.Stock}回" : "", Palette.Dusk);
        SetTerms(item.ExpireAt, master.ResetKind);
        SetGrayOut(item.IsSoldOut, item.IncludedPossessionLimitItem);
        // Only one badge fits, so the first match wins: goods that are both free and new show
        // FREE, and sold-out goods show none.
        SetBadge(
            item.IsSoldOut ? null
            : item.IsFree ? ShopEnum.BADGE_KIND.FREE
            : item.IsNew ? ShopEnum.BADGE_KIND.NEW
            : item.IsHot ? ShopEnum.BADGE_KIND.HOT
            : null
        );
        SetPrice(item);
    }

    void SetPrice(ShopItemDTO item)
    {
        var isPaidGem = item is { IsFree: false, CurrencyItemMaster.Kind: ItemMaster.ITEM_KIND.PaidGem };
        // Free goods never reach the currency list, which may therefore be empty for them. Other
        // goods need at least one entry.
        _priceButton.Say(item.IsFree ? "無料" : $"{item.ShopCurrencyMasters[0].ItemAmount}");
        (_priceLabelText.Text, _priceLabelText.Object.Active) = (isPaidGem ? "有償" : "価格", isPaidGem || item.IsFree);
        // For free goods the label moves to the left, into the place of the hidden currency
        // picture.
        _priceLabelText.Place.Pin(item.IsFree ? 0 : 1, .5f).At(item.IsFree ? 16 : -14, 0);
        _currencyImage.Object.Active = !item.IsFree;
        if (item is { IsFree: false, CurrencyItemMaster: { } currency })
            SetImage(_currencyImage, currency.AlphaAssetName).Forget();
        if (_isForConfirmation)
            GatherPrice(item.IsFree);
    }

    /// <summary>Moves the currency and the label next to the number. Without the button around them, they would be far apart.</summary>
    void GatherPrice(bool isFree)
    {
        var price = _priceButton.Get<ButtonFace>()!.Label;
        // Half the number's width plus a gap of 8. For a number 100 wide the edge is 58, so the
        // currency's centre goes to -82, and the label's to 90, or to -90 if the goods are free.
        var edge = price.Measure(price.Text).X / 2 + 8;
        _currencyImage.Place.Pin(.5f, .5f).At(-edge - 24, 2);
        _priceLabelText.Place.Pin(.5f, .5f).At(isFree ? -edge - 32 : edge + 32, 0);
    }
}
