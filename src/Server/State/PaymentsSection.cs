using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>The player's purchases for money.</summary>
public sealed class PaymentsSection
{
    public List<PaymentDTO> Payments { get; set; } = [];

    /// <summary>How often each product was bought, by the start of the period that limits it.</summary>
    public ByTime<int> Purchases { get; set; } = [];

    /// <summary>Purchases that were allowed to begin, with everything that the store has reported since.</summary>
    public List<Order> Orders { get; set; } = [];

    /// <summary>Codes of products that were bought in the web store and that the game hasn't fetched yet.</summary>
    public List<string> WebOrders { get; set; } = [];

    /// <summary>Money spent in each month.</summary>
    public ByTime<int> Spent { get; set; } = [];

    /// <summary>The first day of the player's month of birth; null if the player never gave it.</summary>
    public DateOnly? BornIn { get; set; }

    /// <summary>Paid gems by their unit price, oldest first. They are spent in this order.</summary>
    public List<PaidGemDetailDTO> BoughtGems { get; set; } = [];

    public List<SubscriptionDTO> Subscriptions { get; set; } = [];

    /// <summary>How many letters each subscription will still send, and how many it sent on each day.</summary>
    public Dictionary<string, int> LettersLeft { get; set; } = [];
    public ByTime<int> Letters { get; set; } = [];

    /// <summary>The start of the day, week or month for which purchases are counted, or of the period of sale.</summary>
    public static string PeriodOf(PaymentMaster payment, DateTimeOffset time) =>
        (ShopEnum.ResetKindType)payment.ResetKind switch
        {
            ShopEnum.ResetKindType.Daily => time.GameDay().Text(),
            ShopEnum.ResetKindType.Weekly => time.GameWeek().Text(),
            ShopEnum.ResetKindType.Monthly => time.GameMonth().Text(),
            _ => time.IsWithin(payment.BeginningAtText, payment.EndAtText) ? payment.BeginningAtText : "",
        };

    public int SpentInMonthOf(DateTimeOffset now) => Spent["", now.GameMonth().Text()];

    /// <summary>Whether the player's age allows spending this much more this month.</summary>
    public bool Allows(int price, DateTimeOffset now)
    {
        if (BornIn is not { } born)
            return true;
        var age = now.Year - born.Year - (now.Month < born.Month ? 1 : 0);
        var limit = GameRules.PriceLimits.FirstOrDefault(limit => age < limit.Age).Price;
        return limit == 0 || SpentInMonthOf(now) + price <= limit;
    }

    public sealed class Order
    {
        /// <summary>The product's code; empty in orders that were paid before codes were recorded.</summary>
        public string Product { get; set; } = "";

        /// <summary>The digest of the store's transaction; null until the store reports it. Each counts once.</summary>
        public string? Transaction { get; set; }

        /// <summary>The order keeps the price and the round of this time, whenever it is paid.</summary>
        public DateTimeOffset BegunAt { get; set; }

        /// <summary>Whether it was paid, and so delivered.</summary>
        public bool IsPaid { get; set; }
    }
}
