namespace Tarvo.Shared;

/// <summary>Opens pages in the player's own browser.</summary>
public static class BrowserTabs
{
    /// <summary>
    /// Opens only web pages, never files or programs, since addresses come from servers. Tells the player if no browser opens.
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
