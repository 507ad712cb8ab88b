using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Parts that a shared widget shows and a feature builds; see <see cref="ScreenCatalog.Part"/>.</summary>
public static class SharedParts
{
    /// <summary>Around each seal of the lists in which decks are put together.</summary>
    public static ObjectTemplate DeckEditFrame { get; } = ScreenCatalog.Slot();

    /// <summary>Tells of all campaigns that are running.</summary>
    public static ObjectTemplate CampaignButton { get; } = ScreenCatalog.Slot();
}
