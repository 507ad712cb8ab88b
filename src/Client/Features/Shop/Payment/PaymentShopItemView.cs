/*
 * Fills a goods card with a product sold for money and adds a tag for products also sold on the
 * web. UpdateData treats name, badge, terms and price alike for all products, then shows the days
 * left for a subscription and the purchases left for anything else. Both branches set the count
 * and the grey cover, so a reused card keeps neither from its last product.
 */
using Tarvo.Art;

namespace Tarvo.View.Shop;

public sealed class PaymentShopItemView : GoodsCardView
{
    readonly Label _appPayBadge = Ui.Text(Type.Tag with { Plate = Palette.MintDeep, Size = 20 }, "Webでも販売中");

    public PaymentShopItemView(SceneObject icon)
        : base(icon) => _card.Put(_appPayBadge.Spot(140, 152, 172, 30));

    public void UpdateData(PaymentDTO dto, Sprite? background)
    {
        var (master, now) = (dto.PaymentMaster, ServerTime.Now);
        (_backgroundImage.Sprite, _backgroundImage.Object.Active) = (background, background is not null);
        SetName(master.Name);
        _appPayBadge.Object.Active = master.WithAppPay;
        // A product that is both new and hot is marked as new.
        SetBadge(
            dto.IsNew(now) ? ShopEnum.BADGE_KIND.NEW
            : dto.IsHot(now) ? ShopEnum.BADGE_KIND.HOT
            : null
        );
        SetTerms(master.EndAt, (ShopEnum.ResetKindType)master.ResetKind);
        _priceButton.Say($"{dto.PaymentStoreMaster?.CurrencyUnits}{master.Price:N0}");
        if (dto is { SubscriptionDto.RemainDays: var days, SubscriptionMaster: { } subscription })
        {
            SetCount(days < 0 ? "" : SaleTerm.DaysLeft(days), Palette.MintDeep);
            // Grey when another purchase would exceed the maximum. With MaxCount 90 and AddCount
            // 30, 60 days left can still be extended, but 61 can't.
            SetGrayOut(subscription.MaxCount < days + subscription.AddCount, dto.IncludedPossessionLimitItem);
            return;
        }
        // With a limit of 5 and 2 purchases this shows 3/5. The count left doesn't go below 0.
        SetCount(dto.HasLimit ? $"残り{Math.Max(0, master.BuyLimitCount - dto.BuyCount)}/{master.BuyLimitCount}回" : "", Palette.Dusk);
        SetGrayOut(dto.IsSoldOut, dto.IncludedPossessionLimitItem);
    }
}
