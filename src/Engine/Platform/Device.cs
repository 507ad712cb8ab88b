namespace Mirel.Engine;

/// <summary>The machine that the game runs on. The window puts itself here when it opens; tests put in their own.</summary>
public static class Device
{
    public static IDevice Current { get; set; } = new HeadlessDevice();

    /// <summary>Only absolute web addresses leave the game: a link in downloaded text must not start a program.</summary>
    public static bool IsWebAddress(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp);
}
