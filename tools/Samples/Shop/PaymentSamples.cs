using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shop;
using Tarvo.View.Shop;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Shared;

/// <summary>The shop that takes money, and the dialogs around it.</summary>
sealed class PaymentSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("gem-shop", static () => new Stocked(Shop));
        Add<PaymentBuyConfirmationDialogPresenter>("gem-shop-confirm", static () =>
            new PaymentBuyConfirmationDialogData { TargetPaymentDTO = Product(3) }
        );
        Add<AgeConfirmationDialogPresenter>("gem-shop-age", static () => new());
        Add<StoreSheetPresenter>("gem-shop-store", static () => new() { TitleText = "今週の掘りだし箱", MessageText = "¥11,800" });
        Add<GemBreakDownDialogPresenter>("gem-breakdown", static () => new());
        Add<PaidGemDetailDialogPresenter>("gem-paid-detail", static () =>
            new PaidGemDetailDialogData
            {
                Details = [new() { UnitPrice = "1.2", Quantity = 300 }, new() { UnitPrice = "1.23", Quantity = 12_345_378 }],
            }
        );
        Add<SubscriptionNearExpiredConfirmationDialogPresenter>("subscription-ending", static () =>
            new SubscriptionNearExpiredConfirmationDialogData { Subscriptions = [Subscription(2), Subscription(0), Subscription(-1)] }
        );
        Add<UnitSealBuyConfirmationDialogPresenter>("shop-over-limit", static () =>
            new UnitSealBuyConfirmationDialogData
            {
                Items = [OverLimit(Kind.Unit, Example.UnitMaster(1).Code), OverLimit(Kind.Seal, Example.SealMaster(1).Code)],
            }
        );
    }

    static void Add<T>(string name, Func<DialogData> data)
        where T : Component, new() =>
        Samples.Add(name, () => new Stocked(stage => stage.Dialogs.Show(data(), ObjectTemplate.Of<T>()).Forget()));

    static void Shop(Stocked stage)
    {
        var view = new ObjectTemplate("View", static () => new PaymentShopDialogView().Object).Copy<PaymentShopDialogView>(stage);
        view.SetTitle(isBattlePass: false);
        view.CurrencyHeader.SetCurrencyMasters([Example.ItemMaster(0, Kind.FreeGem)]);
        view.Fill(static _ => { });
        view.UpdateItemData([.. Enumerable.Range(1, 7).Select(Product)]);
    }

    static PaymentDTO Product(int number)
    {
        var master = new PaymentMaster
        {
            Name = Example.ItemMaster(number).Name,
            Price = number * 1_980,
            BuyLimitCount = number % 3 * 10,
            ResetKind = number % 4,
            WithAppPay = number == 2,
            BgAssetName = "payment_bg",
        };
        return new(
            master,
            [],
            new() { CurrencyUnits = "¥" },
            new() { Description = "今週だけの、お得な詰めあわせ。" },
            [
                .. Enumerable
                    .Range(number, 4)
                    .Select(static item => new PaymentProductRewardItemMaster
                    {
                        ItemCode = Example.ItemMaster(item).Code,
                        ItemAmount = item * 1_250,
                    }),
            ],
            null,
            []
        )
        {
            BuyCount = number == 4 ? 10 : 0,
        };
    }

    static SubscriptionDTO Subscription(int days)
    {
        var subscription = new SubscriptionDTO { ExactRemainDays = days };
        subscription.SetMasters(null, [], new() { Name = Example.ItemMaster(days + 3).Name, AssetNameText = "icon_letter" });
        return subscription;
    }

    static UnitSealBuyConfirmationDialogData.OverLimitItem OverLimit(Kind kind, string code) =>
        new(
            new()
            {
                Name = Example.ItemMaster(3).Name,
                Kind = kind,
                KindCode = code,
            },
            4,
            6,
            [("星くず", 1_200), ("のり壺", 30)]
        );
}
