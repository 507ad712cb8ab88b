using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Sends things to players, also to those who are away: <c>store.Change(id, player => player.Send(…))</c>.</summary>
public static class Presents
{
    /// <param name="text">What the player reads beside it.</param>
    /// <param name="expires">None: it waits for ever.</param>
    public static void Send(this PlayerState player, string itemCode, int quantity, string text, DateTimeOffset? expires = null)
    {
        // What comes under a date long past is still there when the date is right again.
        var latest = player.Get<RoundsSection>().OpenDays.DefaultIfEmpty().Max();
        if (expires?.GameDay() < latest)
            expires = latest.AddDays(30).Begin();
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
