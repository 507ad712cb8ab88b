using System.Collections.Concurrent;

namespace Tarvo.Server.State;

/// <summary>
/// Short-lived secrets that say who a web page is opened for, or which account a new device may join. They stand in
/// addresses, so they are never login tokens. A restart ends them all.
/// </summary>
public sealed class Tickets(GameServerOptions options)
{
    static readonly TimeSpan _life = TimeSpan.FromHours(12);

    readonly ConcurrentDictionary<string, (long PlayerID, DateTimeOffset End)> _tickets = [];

    public string Issue(long playerID)
    {
        var now = options.Clock.GetUtcNow();
        foreach (var (old, ticket) in _tickets)
            if (ticket.End < now)
                _tickets.TryRemove(old, out _);
        var secret = PlayerStore.NewSecret();
        _tickets[PayloadCipher.Sha256(secret)] = (playerID, now + _life);
        return secret;
    }

    /// <summary>The player that a ticket was issued for, or 0.</summary>
    public long Read(string secret) =>
        _tickets.TryGetValue(PayloadCipher.Sha256(secret), out var ticket) && ticket.End >= options.Clock.GetUtcNow() ? ticket.PlayerID : 0;

    /// <summary>As <see cref="Read"/>, for tickets that open something once.</summary>
    public long Take(string secret)
    {
        var player = Read(secret);
        return player != 0 && _tickets.TryRemove(PayloadCipher.Sha256(secret), out _) ? player : 0;
    }
}
