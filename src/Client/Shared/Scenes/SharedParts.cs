namespace Tarvo.Shared;

/// <summary>Parts that a lower folder shows and a higher one builds; see <see cref="ScreenCatalog.Part"/>.</summary>
public static class SharedParts
{
    /// <summary>Over all screens that have no header of their own.</summary>
    public static ObjectTemplate Header { get; } = ScreenCatalog.Slot(DefineValue.SHARE_HEADER_TAG);

    /// <summary>In each scene: leads the back key to whom it concerns.</summary>
    public static ObjectTemplate BackKey { get; } = ScreenCatalog.Slot();

    /// <summary>In each scene: shows that a call to the server runs, or has failed.</summary>
    public static ObjectTemplate CallWatcher { get; } = ScreenCatalog.Slot();

    /// <summary>Something to read on the loading screen.</summary>
    public static ObjectTemplate LoadingTips { get; } = ScreenCatalog.Slot();

    /// <summary>Around each seal of the lists in which decks are put together.</summary>
    public static ObjectTemplate DeckEditFrame { get; } = ScreenCatalog.Slot();

    /// <summary>Tells of all campaigns that are running.</summary>
    public static ObjectTemplate CampaignButton { get; } = ScreenCatalog.Slot();
}
