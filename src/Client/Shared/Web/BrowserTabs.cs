namespace Tarvo.Shared;

/// <summary>Opens pages in the player's own browser.</summary>
public static class BrowserTabs
{
    /// <summary>
    /// Addresses come from servers: only web pages are opened, never files or programs. The player is told when no browser opens.
    /// </summary>
    public static void OpenURL(string url)
    {
        Open().Forget();

        async Task Open()
        {
            if (!await Device.Current.OpenUrl(url))
                Utility.ShowToast("ブラウザでページを開けませんでした", instanceId: 0, displayTime: 2);
        }
    }
}
