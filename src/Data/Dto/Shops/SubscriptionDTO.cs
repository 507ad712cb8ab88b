/*
 * Holds the state of one subscription as the server sends it, with dates as text and remaining
 * days as a fraction. OnAfterDeserialize turns the texts into nullable dates, and SetMasters later
 * attaches the table rows.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A subscription that the player has.</summary>
public sealed class SubscriptionDTO : Record
{
    public string SubscriptionCode { get; set; } = "";
    public int BuyCount { get; set; }

    [JsonPropertyName("last_received_at")]
    public string LastReceivedAtText { get; set; } = "";

    [JsonPropertyName("expired_at")]
    public string ExpiredAtText { get; set; } = "";

    /// <summary>The remaining days as the server counts them, including the fraction.</summary>
    [JsonPropertyName("remain_days")]
    public float ExactRemainDays { get; set; }

    /// <summary>When the last daily reward was received.</summary>
    [JsonIgnore]
    public DateTime? LastReceivedAt { get; private set; }

    [JsonIgnore]
    public DateTime? ExpiredAt { get; private set; }

    /// <summary>
    /// Stays null until SetMasters attaches it, and also afterwards if null was passed.
    /// </summary>
    public SubscriptionMaster? SubscriptionMaster { get; private set; }

    public IReadOnlyList<SubscriptionRewardItemMaster> SubscriptionRewardItemMasters { get; private set; } = [];

    public ItemMaster? SubscriptionItemMaster { get; private set; }

    /// <summary>
    /// Rounds down rather than towards zero, which keeps the last day apart from an ended
    /// subscription: 2.9 gives 2, 0.4 gives 0, and -0.5 gives -1, where a plain cast would give 0.
    /// </summary>
    [JsonIgnore]
    public int RemainDays => GetRemainDays();

    public override void OnAfterDeserialize()
    {
        LastReceivedAt = LastReceivedAtText.ToOptionalDateTime();
        ExpiredAt = ExpiredAtText.ToOptionalDateTime();
    }

    /// <summary>The remaining whole days; below 0 once the subscription has ended.</summary>
    public int GetRemainDays() => (int)MathF.Floor(ExactRemainDays);

    /// <summary>
    /// Replaces all three together, so a null or an empty list clears what was attached earlier.
    /// </summary>
    public void SetMasters(
        SubscriptionMaster? subscriptionMaster,
        IReadOnlyList<SubscriptionRewardItemMaster> subscriptionRewardItemMasters,
        ItemMaster? subscriptionItemMaster
    )
    {
        SubscriptionMaster = subscriptionMaster;
        SubscriptionRewardItemMasters = subscriptionRewardItemMasters;
        SubscriptionItemMaster = subscriptionItemMaster;
    }
}
