namespace Tarvo.Server.State;

/// <summary>Gems and everything that is only counted. Change it through <see cref="World.Goods"/>, which tells the client.</summary>
public sealed class ItemsSection
{
    public int FreeGems { get; set; }
    public int PaidGems { get; set; }

    /// <summary>Item code to amount; an item once owned stays with 0.</summary>
    public SortedDictionary<string, int> Amounts { get; set; } = [];

    /// <summary>The coins of each time of a fair, by when they expire. Those of the present time are among the amounts.</summary>
    public ByTime<int> Coins { get; set; } = [];
}
