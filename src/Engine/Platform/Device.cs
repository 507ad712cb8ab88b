namespace Mirel.Engine;

/// <summary>The machine that the game runs on. The window registers itself here when it opens; tests set their own.</summary>
public static class Device
{
    public static IDevice Current { get; set; } = new HeadlessDevice();

    /// <summary>Whether it is an absolute web address. The game opens no others: a downloaded link must not start a program.</summary>
    public static bool IsWebAddress(string? url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp);
}
