using Tarvo.Server.World;

namespace Tarvo.Server.State;

/// <summary>What the player has bought with money.</summary>
public sealed class PaymentsSection
{
    public List<PaymentDTO> Payments { get; set; } = [];

    /// <summary>How often each product was bought, by the begin of the time for which it counts.</summary>
    public ByTime<int> Purchases { get; set; } = [];

    /// <summary>Digests of the store's transactions that have been honoured.</summary>
    public HashSet<string> Transactions { get; set; } = [];

    /// <summary>Codes of the products that the player was last allowed to buy, until they are paid.</summary>
    public HashSet<string> Begun { get; set; } = [];

    /// <summary>When these, or the transactions that are ordered and not paid yet, were begun: they keep the prices and rounds of that time.</summary>
    public Dictionary<string, DateTimeOffset> BegunAt { get; set; } = [];

    /// <summary>Digests of those that are ordered and not paid yet, each with the code of its product.</summary>
    public Dictionary<string, string> Unpaid { get; set; } = [];

    /// <summary>Products that were bought in the web store and that the game hasn't fetched yet, by their codes.</summary>
    public List<string> WebOrders { get; set; } = [];

    /// <summary>Money spent in each month.</summary>
    public ByTime<int> Spent { get; set; } = [];

    /// <summary>The month in which the player was born, by its first day; none if the player never told it.</summary>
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
}
