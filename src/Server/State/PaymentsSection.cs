using Tarvo.Server.World;

namespace Tarvo.Server.State;

/// <summary>What the player has bought with money.</summary>
public sealed class PaymentsSection
{
    public List<PaymentDTO> Payments { get; set; } = [];

    /// <summary>How often each product was bought, by the start of the time for which it counts.</summary>
    public ByTime<int> Purchases { get; set; } = [];

    /// <summary>Purchases that were allowed to begin, and all that the store has told of since.</summary>
    public List<Order> Orders { get; set; } = [];

    /// <summary>Products that were bought in the web store and that the game hasn't fetched yet, by their codes.</summary>
    public List<string> WebOrders { get; set; } = [];

    /// <summary>Money spent in each month.</summary>
    public ByTime<int> Spent { get; set; } = [];

    /// <summary>The month in which the player was born, by its first day; null if the player never told it.</summary>
    public DateOnly? BornIn { get; set; }

    /// <summary>Paid gems by what one of them cost, the oldest first; they are spent in this order.</summary>
    public List<PaidGemDetailDTO> BoughtGems { get; set; } = [];

    public List<SubscriptionDTO> Subscriptions { get; set; } = [];

    /// <summary>How many letters each subscription is still to bring, and how many it brought on each day.</summary>
    public Dictionary<string, int> LettersLeft { get; set; } = [];
    public ByTime<int> Letters { get; set; } = [];

    public int SpentInMonthOf(DateTimeOffset now) => Spent["", now.GameMonth().Text()];

    /// <summary>Whether the player's age allows to spend so much more this month.</summary>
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
        /// <summary>Its code; empty if it was paid before this was noted.</summary>
        public string Product { get; set; } = "";

        /// <summary>The digest of the store's transaction; null until the store tells of it. Each counts once.</summary>
        public string? Transaction { get; set; }

        /// <summary>It keeps the price and the round of that time, whenever it is paid.</summary>
        public DateTimeOffset BegunAt { get; set; }

        /// <summary>And so the player has got it.</summary>
        public bool IsPaid { get; set; }
    }
}
