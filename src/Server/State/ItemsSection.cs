namespace Tarvo.Server.State;

/// <summary>Gems and counted items. Change them through <c>call.Grant</c> and <c>call.Charge</c>, which update the client.</summary>
public sealed class ItemsSection
{
    public int FreeGems { get; set; }
    public int PaidGems { get; set; }

    /// <summary>Amounts by item code. An item once owned stays with 0.</summary>
    public SortedDictionary<string, int> Amounts { get; set; } = [];

    /// <summary>The coins of a fair's other periods, by when they expire. Those of the present one are in <see cref="Amounts"/>.</summary>
    public ByTime<int> Coins { get; set; } = [];
}
