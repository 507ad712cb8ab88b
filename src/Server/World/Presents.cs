using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Sends presents to players, even to those who are away: <c>store.Change(id, player => player.Send(…))</c>.</summary>
public static class Presents
{
    /// <summary>Days until a present expires, if it does.</summary>
    const int DaysKept = 30;

    /// <summary>Sends the player a present that expires.</summary>
    /// <param name="text">The text shown with the present.</param>
    public static void Send(this Call call, string itemCode, int quantity, string text) =>
        call.State.Send(itemCode, quantity, text, call.Moment.AddDays(DaysKept));

    /// <summary>
    /// Sends a reward that the player didn't take in time. The coins of a fair that is over can't be used before its next period, so their
    /// text says when.
    /// </summary>
    /// <param name="text">The text shown with any other item.</param>
    public static void SendLeft(this Call call, string itemCode, int quantity, string text)
    {
        var isForNextTime = Fairs.All.Any(fair => Fairs.CoinOf(fair.Code) == itemCode && !fair.CoinDays.IsOn(call.Moment));
        call.Send(itemCode, quantity, isForNextTime ? "受け取っていなかった報酬です。イベントの開催中に使えます。" : text);
    }

    /// <param name="text">The text shown with the present.</param>
    /// <param name="expires">Null if it never expires.</param>
    public static void Send(this PlayerState player, string itemCode, int quantity, string text, DateTimeOffset? expires = null)
    {
        // A present that is sent under a date long past must still be there when the date is right again.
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
