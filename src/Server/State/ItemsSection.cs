namespace Tarvo.Server.State;

/// <summary>Gems, and items that are only counted. Change them through <see cref="World.Goods"/>, which updates the client.</summary>
public sealed class ItemsSection
{
    public int FreeGems { get; set; }
    public int PaidGems { get; set; }

    /// <summary>Amounts by item code. An item once owned stays with 0.</summary>
    public SortedDictionary<string, int> Amounts { get; set; } = [];

    /// <summary>The coins of a fair's other periods, by when they expire. Those of the present one are in <see cref="Amounts"/>.</summary>
    public ByTime<int> Coins { get; set; } = [];
}
