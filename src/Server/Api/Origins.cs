namespace Tarvo.Server.Api;

/// <summary>Keeps the pages of strangers, opened in a player's browser, from speaking in the player's name.</summary>
static class Origins
{
    /// <summary>Browsers name the site whose page sends a form or opens a socket; the game names none.</summary>
    public static bool IsFromOtherSite(this HttpRequest request) =>
        request.Headers.Origin.ToString() is { Length: > 0 } origin
        // The scheme may be that of a proxy before the server.
        && !(Uri.TryCreate(origin, UriKind.Absolute, out var site) && new HostString(site.Authority) == request.Host);
}
