/*
 * Pairs a price in points with the rewards it buys; GachaCeilingCode ties the offer to its
 * exchange.
 */
namespace Tarvo.Data.Master;

/// <summary>An offer of a ceiling exchange.</summary>
public sealed class GachaCeilingItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GachaCeilingCode { get; init; } = "";
    public int ExchangeLimit { get; init; }
    public int RequiredPoint { get; init; }
    public IReadOnlyList<GachaCeilingItemRewardMaster> Rewards { get; init; } = [];
}
