using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>The turn of days and weeks. What comes round is in <see cref="ByTime{T}"/>, so there is nothing to reset.</summary>
static class Rounds
{
    /// <summary>Begins the day of a login, and closes those that are over, each in its own world.</summary>
    /// <returns>Whether it is the player's first login under this date.</returns>
    public static bool BeginDay(this Call call, Almanac almanac)
    {
        var (open, today) = (call.State.Get<RoundsSection>().OpenDays, call.Moment.GameDay());
        foreach (var day in open.Where(day => day < today).Order().ToList())
        {
            call.CloseDay(day, almanac.At(day.Begin()));
            open.Remove(day);
        }

        if (!open.Contains(today))
            open.Add(today);
        call.SwapCoins(almanac);
        return call.Tallies[nameof(BeginDay), call.Today]++ == 0;
    }

    /// <summary>Each time of a fair has coins of its own. Those that come once they have expired are for the next.</summary>
    static void SwapCoins(this Call call, Almanac almanac)
    {
        var items = call.State.Get<ItemsSection>();
        foreach (var coin in CoinsAt(call.State.Get<AccountSection>().LastLoginAt))
            (items.Coins[coin.Code, coin.ExpiredAtText], items.Amounts[coin.Code]) = (items.Amounts[coin.Code], 0);
        foreach (var coin in CoinsAt(call.Moment))
            items.Amounts[coin.Code] += items.Coins[coin.Code, coin.ExpiredAtText];

        IEnumerable<ItemMaster> CoinsAt(DateTimeOffset time) =>
            Fairs
                .All.Select(fair => Fairs.CoinOf(fair.Code))
                .Where(items.Amounts.ContainsKey)
                .Select(code => almanac.At(time).Get<ItemMaster>(code))
                .Where(coin => time.IsWithin("", coin.ExpiredAtText));
    }

    /// <summary>Whether a period with this end is over; one without an end never is.</summary>
    public static bool HasEnded(this Call call, string endAt) => !call.Moment.IsWithin("", endAt);
}
