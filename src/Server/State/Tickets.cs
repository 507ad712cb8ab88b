using System.Collections.Concurrent;

namespace Tarvo.Server.State;

/// <summary>
/// Short-lived secrets that say who a web page is opened for, or which account a new device may join. They stand in
/// addresses, so they are never login tokens, and one for pages opens no account. A restart ends them all.
/// </summary>
public sealed class Tickets(GameServerOptions options)
{
    public enum Use
    {
        /// <summary>Says who reads a page that a banner leads to.</summary>
        Pages,

        /// <summary>Comes with the login, for the support and for the page that hands out the <see cref="TransferCode"/>.</summary>
        Owner,

        /// <summary>Lets a new device join.</summary>
        Account,

        /// <summary>Says who stands in the web store, for as long as its page is open.</summary>
        WebShop,

        /// <summary>Buys one thing there.</summary>
        WebOrder,
    }

    static readonly TimeSpan _tidying = TimeSpan.FromMinutes(1);

    readonly ConcurrentDictionary<string, (long PlayerID, DateTimeOffset End)> _tickets = [];
    DateTimeOffset _tidiedAt;

    public string Issue(long playerID, Use use)
    {
        var now = options.Clock.GetUtcNow();
        Tidy(now);
        var secret = PlayerStore.NewSecret();
        _tickets[KeyOf(secret, use)] = (playerID, now + LifeOf(use));
        return secret;
    }

    /// <summary>Now and then only: there may be many tickets. A clock that was set back begins anew.</summary>
    void Tidy(DateTimeOffset now)
    {
        lock (_tickets)
        {
            if ((now - _tidiedAt).Duration() < _tidying)
                return;
            _tidiedAt = now;
        }

        foreach (var (old, ticket) in _tickets)
            if (ticket.End < now)
                _tickets.TryRemove(old, out _);
    }

    /// <summary>The player that a ticket was issued for, or 0.</summary>
    public long Read(string secret, Use use) =>
        _tickets.TryGetValue(KeyOf(secret, use), out var ticket) && ticket.End >= options.Clock.GetUtcNow() ? ticket.PlayerID : 0;

    /// <summary>
    /// Whether the player whose call is in hand may do what a ticket allows once. It ends with the call; one that can't be kept leaves it.
    /// </summary>
    public bool Take(PlayerState player, string secret, Use use)
    {
        if (Read(secret, use) != player.ID)
            return false;
        player.OnceSaved(() => _tickets.TryRemove(KeyOf(secret, use), out _));
        return true;
    }

    /// <summary>A client keeps its tickets until the next login, which the turn of the day asks for.</summary>
    static TimeSpan LifeOf(Use use) => use == Use.Account ? TimeSpan.FromMinutes(10) : TimeSpan.FromDays(1);

    static string KeyOf(string secret, Use use) => CryptoLib.Sha256($"{use} {secret}");
}
