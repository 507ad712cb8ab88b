using System.Collections.Concurrent;

namespace Tarvo.Server.State;

/// <summary>
/// Short-lived secrets that identify the player who opens a web page, or the account that a new device may join. They appear in addresses,
/// so they are never login tokens, and those for pages open no account. A restart invalidates them all.
/// </summary>
public sealed class Tickets(GameServerOptions options)
{
    public enum Use
    {
        /// <summary>Identifies the reader of a page that a banner opens.</summary>
        Pages,

        /// <summary>Issued at login, for the support and for the page that shows the <see cref="TransferCode"/>.</summary>
        Owner,

        /// <summary>Lets a new device join.</summary>
        Account,

        /// <summary>Identifies the customer in the web store, for as long as its page is open.</summary>
        WebShop,

        /// <summary>Buys one product there.</summary>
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

    /// <summary>Removes expired tickets, but only now and then: there may be many. Also works after the clock was set back.</summary>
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

    /// <summary>The player that the ticket was issued for; 0 if it isn't valid.</summary>
    public long Read(string secret, Use use) =>
        _tickets.TryGetValue(KeyOf(secret, use), out var ticket) && ticket.End >= options.Clock.GetUtcNow() ? ticket.PlayerID : 0;

    /// <summary>Whether the calling player may do what a ticket allows once. Uses the ticket up, unless the call can't be saved.</summary>
    public bool Take(PlayerState player, string secret, Use use)
    {
        if (Read(secret, use) != player.ID)
            return false;
        player.OnceSaved(() => _tickets.TryRemove(KeyOf(secret, use), out _));
        return true;
    }

    /// <summary>Clients keep their tickets until the next login, which every new game day requires.</summary>
    static TimeSpan LifeOf(Use use) => use == Use.Account ? TimeSpan.FromMinutes(10) : TimeSpan.FromDays(1);

    static string KeyOf(string secret, Use use) => CryptoLib.Sha256($"{use} {secret}");
}
