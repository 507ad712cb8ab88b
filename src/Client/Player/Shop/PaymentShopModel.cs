/*
 * Joins the player's payment records with the master rows from the same server answer, and finds
 * what is on sale. SetupMasters replaces the answer and the sorted products, then attaches rows to
 * the records; later lookups search that same answer by code. A product without a record gets a
 * temporary one, filled along the same path, so callers can treat both alike. Possession limits
 * are worked out while the rows are attached, from the item and profile models, so those need
 * current quantities beforehand.
 */
using Tarvo.Model.Master;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using PAYMENT_KIND = Tarvo.Data.Enum.Shared.PaymentShopEnum.PAYMENT_KIND;

namespace Tarvo.Model;

/// <summary>One list of products sold for money, as last sent by the server. Its master tables come with it, not with the others.</summary>
public sealed class PaymentShopModel(
    ItemModel itemModel,
    ItemMasterModel itemMasterModel,
    SubscriptionMasterModel subscriptionMasterModel,
    ProfileModel profileModel
)
{
    PaymentShopModelDTO _answer = new();
    /// <summary>
    /// Sorted by Order in SetupMasters. The sales lists filter it without sorting again, so they
    /// keep this order.
    /// </summary>
    IReadOnlyList<PaymentMaster> _paymentMasters = [];

    public PurchaseInfoDTO PurchaseInfo => _answer.PurchaseInfo;
    public IReadOnlyList<HomeBannerDTO> PaymentBanners => _answer.PaymentBanners ?? [];
    public IReadOnlyList<PaymentStoreMaster> PaymentStoreMasters => _answer.PaymentStoreMasters ?? [];

    public void SetupMasters(PaymentShopModelDTO answer)
    {
        // Has to come first, because SetMaster and the lookups it uses read the rows from _answer.
        _answer = answer;
        _paymentMasters = [.. (answer.PaymentMasters ?? []).OrderBy(static master => master.Order)];
        // Done before the payment records, because SetMaster hands these same subscription objects
        // to them.
        foreach (var subscription in answer.Subscriptions)
            subscriptionMasterModel.SetSubscriptionMaster(subscription);
        // Records of products missing from this list stay without master rows. Nothing asks for them.
        foreach (var record in answer.Payments)
            if (GetPaymentMasterByCode(record.PaymentCode) is { } master)
                SetMaster(record, master);
    }

    public PaymentMaster? GetPaymentMasterByCode(string paymentCode) => _paymentMasters.FirstOrDefault(row => row.Code == paymentCode);

    public PaymentStoreMaster? GetPaymentStoreMasterByCode(string paymentCode) =>
        PaymentStoreMasters.FirstOrDefault(row => row.PaymentCode == paymentCode);

    public IReadOnlyList<PaymentConditionMaster> GetPaymentConditionMasterByCode(string paymentCode) =>
        [.. (_answer.PaymentConditionMasters ?? []).Where(row => row.PaymentCode == paymentCode)];

    /// <summary>
    /// SetMaster passes null here if the product has no store row. That matches no row with a code,
    /// so the result is null without a special case.
    /// </summary>
    public PaymentProductMaster? GetPaymentProductMasterByCode(string? paymentProductCode) =>
        _answer.PaymentProductMasters?.FirstOrDefault(row => row.Code == paymentProductCode);

    public IReadOnlyList<PaymentProductRewardItemMaster> GetPaymentRewardItemMastersByCode(string? paymentProductCode) =>
        [.. (_answer.PaymentProductRewardItemMasters ?? []).Where(row => row.PaymentProductCode == paymentProductCode)];

    /// <summary>The player's record of a product, or an empty one if it has never been bought.</summary>
    public PaymentDTO GetPaymentDto(PaymentMaster master) =>
        _answer.Payments.FirstOrDefault(record => record.PaymentCode == master.Code) ?? CreateTempPaymentDto(master);

    /// <summary>A product without a start date is on sale even after its end. That is checked when it is tapped.</summary>
    public IReadOnlyList<PaymentMaster> GetDuringSalesPeriodPaymentMasterByCurrentTime(DateTime now) =>
        [.. _paymentMasters.Where(row => row.BeginningAt is null || (row.BeginningAt <= now && !(row.EndAt < now)))];

    /// <summary>
    /// NORMAL_SHOP takes in every kind except BATTLEPASS, while any other value must match the
    /// row's kind exactly.
    /// </summary>
    public IReadOnlyList<PaymentMaster> GetDuringSalesPeriodPaymentMasterByCurrentTimeWithPaymentKind(DateTime now, PAYMENT_KIND kind) =>
        [
            .. GetDuringSalesPeriodPaymentMasterByCurrentTime(now)
                .Where(row => kind == PAYMENT_KIND.NORMAL_SHOP ? row.Kind != (int)PAYMENT_KIND.BATTLEPASS : row.Kind == (int)kind),
        ];

    /// <summary>
    /// Follows the order of the masters. One without a store row is dropped, so the result can be
    /// shorter than the input.
    /// </summary>
    public IReadOnlyList<PaymentStoreMaster> GetPaymentStoreMastersByPaymentMasters(IEnumerable<PaymentMaster> masters) =>
        [.. masters.Select(master => GetPaymentStoreMasterByCode(master.Code)).OfType<PaymentStoreMaster>()];

    /// <summary>
    /// The new record isn't added to the answer, so another call for the same product builds
    /// another one.
    /// </summary>
    PaymentDTO CreateTempPaymentDto(PaymentMaster master)
    {
        var record = new PaymentDTO { PaymentCode = master.Code };
        SetMaster(record, master);
        // SetMaster may have found a subscription that the player holds. It is cleared again,
        // since this record stands for a product that was never bought.
        record.SetSubscription(null);
        return record;
    }

    /// <summary>
    /// Follows the codes from payment to store row, product, rewards, item and subscription. If a
    /// link is missing, the later ones become null or empty.
    /// </summary>
    void SetMaster(PaymentDTO record, PaymentMaster master)
    {
        var store = GetPaymentStoreMasterByCode(master.Code);
        var product = GetPaymentProductMasterByCode(store?.PaymentProductCode);
        var rewards = GetPaymentRewardItemMastersByCode(product?.Code);
        // Takes the last reward that is a subscription. Rewards without an item master give null
        // here and are passed over.
        var item = rewards
            .Select(row => itemMasterModel.GetMasterByCode(row.ItemCode))
            .LastOrDefault(static item => item?.Kind == Kind.Subscription);
        var subscription = item is null ? null : subscriptionMasterModel.GetSubscriptionMasterByCode(item.KindCode);
        record.SetMasters(
            master,
            GetPaymentConditionMasterByCode(master.Code),
            store,
            product,
            rewards,
            subscription,
            subscription is null ? [] : subscriptionMasterModel.GetSubscriptionRewardItemMastersByCode(subscription.Code) ?? []
        );
        record.SetIncludedPossessionLimitItem(rewards.Any(PassesPossessionLimit));
        record.SetSubscription(_answer.Subscriptions.FirstOrDefault(held => held.SubscriptionCode == subscription?.Code));
    }

    /// <summary>
    /// True if the player couldn't hold the reward on top of what they own. A reward without an
    /// item master doesn't count.
    /// </summary>
    bool PassesPossessionLimit(ItemAmountMaster reward)
    {
        if (itemMasterModel.GetMasterByCode(reward.ItemCode) is not { } item)
            return false;
        // Gems are counted in the player data. Icon frames and titles are held once, so owning one
        // is enough. Only the remaining kinds use the item's own LimitQuantity.
        return item.Kind switch
        {
            Kind.FreeGem => IsTooMany(itemModel.PlayerData.Gem.Free),
            Kind.PaidGem => IsTooMany(itemModel.PlayerData.Gem.Paid),
            Kind.IconFrame => profileModel.IconFrames.Any(frame => frame.IconFrameCode == item.KindCode),
            Kind.Title => profileModel.Titles.Any(title => title.TitleCode == item.KindCode),
            _ => IsTooMany(itemModel.GetItemByCode(item.Code)?.Quantity ?? 0, item.LimitQuantity),
        };

        // The general limit is passed on reaching it, the item's own limit only on exceeding it,
        // and an own limit of 0 means none. With an own limit of 10 and 8 owned, a reward of 2
        // still fits, but 3 doesn't.
        bool IsTooMany(long owned, long limit = 0) =>
            owned + reward.ItemAmount >= DefineValue.ITEM_POSSESSION_LIMIT_NUM || (limit != 0 && owned + reward.ItemAmount > limit);
    }
}
