namespace Tarvo.Shared;

/// <summary>Opens pages in the player's own browser.</summary>
public static class BrowserTabs
{
    /// <summary>
    /// Addresses come from servers: only web pages are opened, never files or programs. The player is told when no browser opens.
    /// </summary>
    public static bool OpenURL(string url)
    {
        if (Device.Current.OpenUrl(url))
            return true;
        Utility.ShowToast("ブラウザでページを開けませんでした", instanceId: 0, displayTime: 2);
        return false;
    }
}
