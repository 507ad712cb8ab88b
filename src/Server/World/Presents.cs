using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Sends things to players, also to those who are away: <c>store.Change(id, player => player.Send(…))</c>.</summary>
public static class Presents
{
    /// <summary>How long the presents wait that don't wait for ever.</summary>
    const int DaysKept = 30;

    /// <summary>Sends the player something that has to be taken in time.</summary>
    /// <param name="text">What the player reads beside it.</param>
    public static void Send(this Call call, string itemCode, int quantity, string text) =>
        call.State.Send(itemCode, quantity, text, call.Moment.AddDays(DaysKept));

    /// <summary>
    /// Sends a reward that wasn't taken in time. Coins of a fair that is over aren't in the bag before its next time, so their text says when
    /// they can be used.
    /// </summary>
    /// <param name="text">What the player reads beside all others.</param>
    public static void SendLeft(this Call call, string itemCode, int quantity, string text)
    {
        var isForNextTime = Fairs.All.Any(fair => Fairs.CoinOf(fair.Code) == itemCode && !fair.CoinDays.IsOn(call.Moment));
        call.Send(itemCode, quantity, isForNextTime ? "受け取っていなかった報酬です。イベントの開催中に使えます。" : text);
    }

    /// <param name="text">What the player reads beside it.</param>
    /// <param name="expires">None: it waits for ever.</param>
    public static void Send(this PlayerState player, string itemCode, int quantity, string text, DateTimeOffset? expires = null)
    {
        // What comes under a date long past is still there when the date is right again.
        var latest = player.Get<RoundsSection>().OpenDays.DefaultIfEmpty().Max();
        if (expires?.GameDay() < latest)
            expires = latest.AddDays(DaysKept).Begin();
        var presents = player.Get<PresentsSection>();
        presents.Waiting.Add(
            new PresentDTO
            {
                Id = ++presents.LastID,
                PlayerId = player.ID,
                ItemCode = itemCode,
                Quantity = quantity,
                BodyText = text,
                ExpiredAtText = expires?.Text() ?? "",
            }
        );
    }
}
