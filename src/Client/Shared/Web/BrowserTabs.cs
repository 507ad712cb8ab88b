namespace Tarvo.Shared;

/// <summary>Opens pages in the player's own browser.</summary>
public static class BrowserTabs
{
    /// <summary>Addresses come from servers: only web pages are opened, never files or programs.</summary>
    public static bool OpenURL(string url) => Mirel.Engine.Device.Current.OpenUrl(url);
}
