/*
 * Registers the shop with the screen catalogue: its scene, two services, two dialogs, a popup and
 * four badges. Each badge pairs a list of observables with a function that decides from the
 * current state whether to show the exclamation mark. Those functions share the small helpers
 * below, which compare the goods on offer with the player's record of seen codes.
 */
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Presenter;
using Tarvo.Presenter.Shop;
using static Tarvo.Presenter.BadgePresenter;

namespace Tarvo.Shared;

sealed class ShopScreens : IScreenSource
{
    /// <summary>
    /// Looked up anew on each use, so the static badge functions hold no model of their own.
    /// </summary>
    static ShopModel Shops => Stage.Current.Shared.Get<ShopModel>();

    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.Shop, ObjectTemplate.Of<ScenePresenter>("Shop"))
            .Background(new ObjectTemplate("Desk", static () => Ui.Desk(Palette.MintDeep)))
            .Header()
            .Back<SceneModel>()
            .OnEnter<SceneModel>(
                static (model, code) =>
                {
                    model.ResetInitializedFlag();
                    model.SetTargetShopCode(code);
                }
            );
        catalog.Service<IStore, LocalStore>();
        catalog.Service<ILeftPurchases, PaymentPurchaseFlow>();
        catalog.Dialog(SharedDialogs.PaymentShop, ObjectTemplate.Of<PaymentShopDialogPresenter>());
        catalog.Dialog(SharedDialogs.GemBreakdown, ObjectTemplate.Of<GemBreakDownDialogPresenter>());
        catalog.Popup(
            HomePopupDTO.PopupKindEnum.SubscriptionNearExpired,
            ObjectTemplate.Of<SubscriptionNearExpiredConfirmationDialogPresenter>()
        );
        // One reason is enough: unseen goods for paid gems, or a free item that remains in some
        // shop.
        catalog.Badge(BadgeType.Home_Shop, new(GoodsChanged, static b => b.Exclaim(HasUnseenGoods(b) || Shops.IsRemainFreeItemShop)));
        catalog.Badge(
            BadgeType.Home_PaymentShop,
            new(static m => [m.Seen.PaymentShopRewedObservable], static b => b.Exclaim(HasUnseenProduct(b)))
        );
        catalog.Badge(BadgeType.Shop_ItemTab, new(GoodsChanged, static b => b.Exclaim(IsWorthALook(b))));
        // The pattern also fails on null, so a code without a shop item shows no mark.
        catalog.Badge(
            BadgeType.Shop_FreeItemIcon,
            new(GoodsChanged, static b => b.Exclaim(Shops.GetShopItemByCode(b.Code) is { IsFree: true, IsSoldOut: false }))
        );
    }

    /// <summary>
    /// Goods can change in two ways: the server sends new shop data, or the count of seen paid gem
    /// items changes.
    /// </summary>
    static Observable<Unit>[] GoodsChanged(BadgeModels models) =>
        [Shops.ServerChangedObservable, BadgeRules.On(models.Seen.PaidGemShopItemsInventoryCountObservable)];

    static bool HasUnseenGoods(BadgeCase badge) =>
        badge.Models.Seen.IsNotInPaidGemShopCodes(Shops.PaidGemShopItemMasters.Select(static row => row.Code));

    /// <summary>
    /// Passes just the normal shop's products on sale at the server's current time, so products
    /// outside their sales period can't raise the mark.
    /// </summary>
    static bool HasUnseenProduct(BadgeCase badge) =>
        badge.Models.Seen.CheckNewProductInPaymentShopCodes(
            Stage
                .Current.Shared.Get<PaymentShopDialogModel>()
                .NormalShop.GetDuringSalesPeriodPaymentMasterByCurrentTimeWithPaymentKind(
                    ServerTime.Now,
                    PaymentShopEnum.PAYMENT_KIND.NORMAL_SHOP
                )
                .Select(static row => row.Code)
        );

    /// <summary>Whether a shop has free goods, or goods for paid gems that the player hasn't seen.</summary>
    static bool IsWorthALook(BadgeCase badge)
    {
        var items = Shops.GetShopItemsByShopCode(badge.Code);
        // A free item that is sold out doesn't count. If no free one is left, the paid gem goods
        // decide; items without a currency master drop out there, because null never equals
        // PaidGem.
        return items.Any(static item => item is { IsFree: true, IsSoldOut: false })
            || badge.Models.Seen.IsNotInPaidGemShopCodes(
                items.Where(static item => item.CurrencyItemMaster?.Kind == ItemMaster.ITEM_KIND.PaidGem).Select(static item => item.Code)
            );
    }
}
