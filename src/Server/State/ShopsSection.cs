namespace Tarvo.Server.State;

/// <summary>What the player has bought of goods that are limited, and the goods that chance has put out.</summary>
public sealed class ShopsSection
{
    public Dictionary<string, Purchases> Bought { get; set; } = [];

    /// <summary>Random goods on the shelves, and the day they were put there.</summary>
    public List<string> Offered { get; set; } = [];
    public DateOnly OfferedOn { get; set; }

    /// <summary>How much was bought in the period that began on a day.</summary>
    public sealed class Purchases
    {
        public int Count { get; set; }
        public DateOnly Since { get; set; }
    }
}
