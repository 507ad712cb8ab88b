using Mirel.Engine;

namespace Tarvo.Shared;

/// <summary>Parts that a shared widget shows and a feature builds; see <see cref="ScreenCatalog.Part"/>.</summary>
public static class SharedParts
{
    /// <summary>A pass's experience of the week, below the tabs of its missions: 312 wide. The dialog's model names the pass.</summary>
    public static ObjectTemplate PassWeeklyExp { get; } = Empty(nameof(PassWeeklyExp));

    /// <summary>Around each seal of the lists in which decks are put together.</summary>
    public static ObjectTemplate DeckEditFrame { get; } = Empty(nameof(DeckEditFrame));

    static ObjectTemplate Empty(string name) => ScreenCatalog.Slot(name, new ObjectTemplate("Nothing", static () => new SceneObject("Nothing")));
}
