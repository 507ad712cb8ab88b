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
        call.SwapCoins();
        return call.Tallies[nameof(BeginDay), call.Today]++ == 0;
    }

    /// <summary>Each time of a fair has coins of its own. Those that come once they have expired are for the next.</summary>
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

    /// <summary>Whether a period with this end is over; one without an end never is.</summary>
    public static bool HasEnded(this Call call, string endAt) => !call.Moment.IsWithin("", endAt);
}
