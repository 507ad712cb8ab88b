using Tarvo.Server.State;

namespace Tarvo.Server.Calls;

/// <summary>A request whose player isn't known yet.</summary>
/// <param name="Moment">The moment that the call counts for. For work that is reported late, the end of its day.</param>
public sealed record Visit(HttpRequest Request, Parameters Parameters, string Token, DateTimeOffset Moment)
{
    /// <summary>The real time of the request.</summary>
    public DateTimeOffset ArrivedAt { get; } = Moment;

    /// <summary>The server's address as this client knows it, without a final slash.</summary>
    public string Host => $"{Request.Scheme}://{Request.Host}";

    /// <summary>
    /// Returns the visit with the moment that counts for the player. Before today's first login, that is the end of the last login's day:
    /// only a login settles that day's rankings and begins the new day.
    /// </summary>
    internal Visit Dated(PlayerState player)
    {
        var day = player.Get<AccountSection>().LastLoginAt.GameDay();
        return day != Moment.GameDay() ? this with { Moment = day.LastSecond() } : this;
    }
}
