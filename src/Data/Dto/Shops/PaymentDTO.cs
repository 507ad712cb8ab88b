/*
 * Joins the player's purchase counts for one product with the table rows that describe it, and
 * derives from both whether the product is limited, sold out, new or hot. The public constructor
 * with rows attaches them itself; an instance made without arguments, as in deserialization, needs
 * SetMasters before those properties are read, because they use PaymentMaster unchecked. The
 * subscription and the possession flag come from outside through their own setters.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A product of the gem shop with its rows, and how often the player has bought it.</summary>
public sealed class PaymentDTO : Record
{
    public PaymentDTO() { }

    /// <summary>Creates a product that was never bought.</summary>
    public PaymentDTO(
        PaymentMaster paymentMaster,
        IReadOnlyList<PaymentConditionMaster> paymentConditionMasters,
        PaymentStoreMaster? paymentStoreMaster,
        PaymentProductMaster? paymentProductMaster,
        IReadOnlyList<PaymentProductRewardItemMaster> paymentProductRewardItemMasters,
        SubscriptionMaster? subscriptionMaster,
        IReadOnlyList<SubscriptionRewardItemMaster> subscriptionRewardItemMasters
    )
    {
        // Only the code is taken over from the row: both counts stay 0 and LastBoughtAt stays
        // null.
        PaymentCode = paymentMaster.Code;
        SetMasters(
            paymentMaster,
            paymentConditionMasters,
            paymentStoreMaster,
            paymentProductMaster,
            paymentProductRewardItemMasters,
            subscriptionMaster,
            subscriptionRewardItemMasters
        );
    }

    public string PaymentCode { get; set; } = "";

    /// <summary>The number of purchases in the current period.</summary>
    public int BuyCount { get; set; }
    public int TotalBuyCount { get; set; }

    [JsonPropertyName("last_bought_at")]
    public string LastBoughtAtText { get; set; } = "";

    /// <summary>
    /// Parsed from the text by OnAfterDeserialize, so setting LastBoughtAtText later doesn't change
    /// it.
    /// </summary>
    [JsonIgnore]
    public DateTime? LastBoughtAt { get; private set; }

    /// <summary>
    /// Null until SetMasters has run, although the type doesn't say so.
    /// </summary>
    public PaymentMaster PaymentMaster { get; private set; } = null!;

    public IReadOnlyList<PaymentConditionMaster> PaymentConditionMasters { get; private set; } = [];

    public PaymentStoreMaster? PaymentStoreMaster { get; private set; }

    public PaymentProductMaster? PaymentProductMaster { get; private set; }

    public IReadOnlyList<PaymentProductRewardItemMaster> PaymentProductRewardItemMasters { get; private set; } = [];

    public SubscriptionMaster? SubscriptionMaster { get; private set; }

    public IReadOnlyList<SubscriptionRewardItemMaster> SubscriptionRewardItemMasters { get; private set; } = [];

    public SubscriptionDTO? SubscriptionDto { get; private set; }

    /// <summary>Whether buying the product would take an item to the most that a player can hold.</summary>
    public bool IncludedPossessionLimitItem { get; private set; }

    /// <summary>
    /// A limit of 0 in the row means that the product can be bought without limit.
    /// </summary>
    public bool HasLimit => PaymentMaster.BuyLimitCount > 0;
    /// <summary>
    /// Compares the count of the current period, not TotalBuyCount. With a limit of 3, it is true
    /// from the third purchase on; with a limit of 0 it stays false whatever the count.
    /// </summary>
    public bool IsSoldOut => HasLimit && BuyCount >= PaymentMaster.BuyLimitCount;
    /// <summary>
    /// Requires a limit and no sale period at all: a row with just a beginning or just an end
    /// doesn't qualify.
    /// </summary>
    public bool IsFirstTimeOnly => PaymentMaster is { BeginningAt: null, EndAt: null } && HasLimit;

    public override void OnAfterDeserialize() => LastBoughtAt = LastBoughtAtText.ToOptionalDateTime();

    /// <summary>
    /// The bound is inclusive: the product still counts as new at the exact moment of IsNewUntil.
    /// </summary>
    public bool IsNew(DateTime now) => PaymentMaster.IsNewUntil >= now;

    public bool IsHot(DateTime now) => PaymentMaster.IsHotUntil >= now;

    /// <summary>
    /// Replaces all the rows together, so a null or empty argument clears what was attached before.
    /// The subscription and the possession flag keep their values.
    /// </summary>
    public void SetMasters(
        PaymentMaster paymentMaster,
        IReadOnlyList<PaymentConditionMaster> paymentConditionMasters,
        PaymentStoreMaster? paymentStoreMaster,
        PaymentProductMaster? paymentProductMaster,
        IReadOnlyList<PaymentProductRewardItemMaster> paymentProductRewardItemMasters,
        SubscriptionMaster? subscriptionMaster,
        IReadOnlyList<SubscriptionRewardItemMaster> subscriptionRewardItemMasters
    )
    {
        PaymentMaster = paymentMaster;
        PaymentConditionMasters = paymentConditionMasters;
        PaymentStoreMaster = paymentStoreMaster;
        PaymentProductMaster = paymentProductMaster;
        PaymentProductRewardItemMasters = paymentProductRewardItemMasters;
        SubscriptionMaster = subscriptionMaster;
        SubscriptionRewardItemMasters = subscriptionRewardItemMasters;
    }

    public void SetSubscription(SubscriptionDTO? subscriptionDto) => SubscriptionDto = subscriptionDto;

    public void SetIncludedPossessionLimitItem(bool included) => IncludedPossessionLimitItem = included;
}
