using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>The change of days and weeks. Everything that comes round is in <see cref="ByTime{T}"/>, so nothing has to be reset.</summary>
static class Rounds
{
    /// <summary>Begins the day of a login, and closes earlier days, each in its own world.</summary>
    /// <returns>Whether it is the player's first login on this date.</returns>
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
        call.SwapCoins();
        return call.Tallies[nameof(BeginDay), call.Today]++ == 0;
    }

    /// <summary>Swaps the coins of the fairs: each period has its own, and coins that arrive after its end are for the next.</summary>
    static void SwapCoins(this Call call)
    {
        var (items, lastLogin) = (call.State.Get<ItemsSection>(), call.State.Get<AccountSection>().LastLoginAt);
        foreach (var fair in Fairs.All)
            if (Fairs.CoinOf(fair.Code) is var coin && items.Amounts.TryGetValue(coin, out var amount))
            {
                items.Coins[coin, fair.CoinDays.NextEnd(lastLogin).Text()] = amount;
                items.Amounts[coin] = items.Coins[coin, fair.CoinDays.NextEnd(call.Moment).Text()];
            }
    }

    /// <summary>Whether a period with this end is over. An empty text never ends.</summary>
    public static bool HasEnded(this Call call, string endAt) => !call.Moment.IsWithin("", endAt);
}
