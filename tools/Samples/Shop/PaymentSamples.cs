/*
 * Registers the gem shop and its dialogs with data made from the sample world's master tables.
 * Shop builds the view directly on the stage, while the dialogs get their data from factories that
 * run on opening. Product, Subscription and OverLimit turn table rows into the objects that the
 * views and dialogs take.
 */
using Tarvo.Presenter.Shop;
using Tarvo.View.Shop;
using static Tarvo.Kit.DeskSample;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Shared;

/// <summary>The shop that takes real money, and the dialogs around it.</summary>
sealed class PaymentSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("gem-shop", static () => new DeskSample(Shop));
        // Takes the fourth row, so the payment table needs at least four.
        AddDialog<PaymentBuyConfirmationDialogPresenter>("gem-shop-confirm", static () =>
            new PaymentBuyConfirmationDialogData { TargetPaymentDTO = Product(WholeWorld.World.Rows<PaymentMaster>()[3]) }
        );
        AddDialog<AgeConfirmationDialogPresenter>("gem-shop-age", static () => new());
        AddDialog<StoreSheetPresenter>("gem-shop-store", static () => new() { TitleText = "今週の掘りだし箱", MessageText = "¥11,800" });
        AddDialog<GemBreakDownDialogPresenter>("gem-breakdown", static () => new());
        // The two entries differ in decimals and in length, 300 against 12,345,378, to show how
        // the columns line up.
        AddDialog<PaidGemDetailDialogPresenter>("gem-paid-detail", static () =>
            new PaidGemDetailDialogData
            {
                Details = [new() { UnitPrice = "1.2", Quantity = 300 }, new() { UnitPrice = "1.23", Quantity = 12_345_378 }],
            }
        );
        // Covers an end that is two days ahead, one with no days left and one already past.
        AddDialog<SubscriptionNearExpiredConfirmationDialogPresenter>("subscription-ending", static () =>
            new SubscriptionNearExpiredConfirmationDialogData { Subscriptions = [Subscription(2), Subscription(0), Subscription(-1)] }
        );
        AddDialog<UnitSealBuyConfirmationDialogPresenter>("shop-over-limit", static () =>
            new UnitSealBuyConfirmationDialogData { Items = [OverLimit(Kind.Unit, Unit(1).Code), OverLimit(Kind.Seal, Seal(1).Code)] }
        );
    }

    static void Shop(DeskSample stage)
    {
        // The template wraps a factory for the view, and Copy makes the instance on the stage that
        // the lines below fill.
        var view = new ObjectTemplate("View", static () => new PaymentShopDialogView().Object).Copy<PaymentShopDialogView>(stage);
        view.SetTitle(isBattlePass: false);
        // The item masters must already hold a free gem, as the result is used without a null
        // check.
        view.CurrencyHeader.SetCurrencyMasters([SamplePlayer.Get<Model.Master.ItemMasterModel>().FreeGemItemMaster!]);
        view.Fill(static _ => { });
        // At most seven products are shown; a shorter table simply gives fewer.
        view.UpdateItemData([.. WholeWorld.World.Rows<PaymentMaster>().Take(7).Select(Product)]);
    }

    /// <summary>
    /// Joins the tables by code: the store and product rows are looked up under the payment's own
    /// code, and reward rows belong to it when their code begins with that code, compared
    /// ordinally.
    /// </summary>
    static PaymentDTO Product(PaymentMaster master) =>
        new(
            master,
            [],
            WholeWorld.World.Get<PaymentStoreMaster>(master.Code),
            WholeWorld.World.Get<PaymentProductMaster>(master.Code),
            [
                .. WholeWorld
                    .World.Rows<PaymentProductRewardItemMaster>()
                    .Where(row => row.Code.StartsWith(master.Code, StringComparison.Ordinal)),
            ],
            null,
            []
        );

    static SubscriptionDTO Subscription(int days)
    {
        var subscription = new SubscriptionDTO { ExactRemainDays = days };
        // First throws if the world has no item of the Subscription kind.
        var parcel = WholeWorld.World.Rows<ItemMaster>().First(static item => item.Kind == Kind.Subscription);
        // Only the entry with 0 days takes its name from example item 3; the others use the name
        // of the item found above. The picture is the same for all.
        subscription.SetMasters(
            null,
            [],
            new() { Name = days == 0 ? Example.ItemMaster(3).Name : parcel.Name, AssetNameText = parcel.AssetNameText }
        );
        return subscription;
    }

    /// <summary>
    /// The two entries differ only in kind and code. Name, numbers and the two currencies are
    /// fixed, so the dialog's rows can be compared directly.
    /// </summary>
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
