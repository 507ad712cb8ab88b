using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>A request before it is known who sends it.</summary>
/// <param name="Moment">The moment for which the call counts: of work that is told late, the end of its day.</param>
public sealed record Visit(HttpRequest Request, Parameters Parameters, string Token, DateTimeOffset Moment)
{
    /// <summary>The present.</summary>
    public DateTimeOffset ArrivedAt { get; } = Moment;

    /// <summary>
    /// The same for a player who hasn't logged in today: only the next login settles the evening's rankings and begins the new day, so what
    /// is told late belongs before it.
    /// </summary>
    internal Visit Dated(PlayerState player)
    {
        var day = player.Get<AccountSection>().LastLoginAt.GameDay();
        return day != Moment.GameDay() ? this with { Moment = day.LastSecond() } : this;
    }
}
