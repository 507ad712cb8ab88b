namespace Tarvo.Shared;

/// <summary>Components that a lower folder shows and a higher one builds; see <see cref="ScreenCatalog.Part"/>.</summary>
public static class SharedParts
{
    /// <summary>The header of all screens that don't have their own.</summary>
    public static ObjectTemplate Header { get; } = ScreenCatalog.Slot(DefineValue.SHARE_HEADER_TAG);

    /// <summary>Handles the back key in each scene.</summary>
    public static ObjectTemplate BackKey { get; } = ScreenCatalog.Slot();

    /// <summary>Shows in each scene that a call to the server is running, or has failed.</summary>
    public static ObjectTemplate CallWatcher { get; } = ScreenCatalog.Slot();

    /// <summary>The tips on the loading screen.</summary>
    public static ObjectTemplate LoadingTips { get; } = ScreenCatalog.Slot();

    /// <summary>The frame around each seal in the lists for editing decks.</summary>
    public static ObjectTemplate DeckEditFrame { get; } = ScreenCatalog.Slot();

    /// <summary>The button for all campaigns that are running.</summary>
    public static ObjectTemplate CampaignButton { get; } = ScreenCatalog.Slot();
}
