namespace Tarvo.Server.Calls;

/// <summary>Keeps other sites' pages, opened in a player's browser, from acting in the player's name.</summary>
static class Origins
{
    /// <summary>Browsers name the site whose page sends a form or opens a socket. The game names none.</summary>
    public static bool IsFromOtherSite(this HttpRequest request) =>
        request.Headers.Origin.ToString() is { Length: > 0 } origin
        // Compare only the hosts, since the scheme may be that of a proxy in front of the server.
        && !(Uri.TryCreate(origin, UriKind.Absolute, out var site) && new HostString(site.Authority) == request.Host);
}
