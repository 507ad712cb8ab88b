namespace Tarvo.Data.DTO;

/// <summary>What players below an age may spend in a month; 0 is no limit.</summary>
public sealed class LimitPurchasePriceByAgeDTO : Record
{
    public int Age { get; init; }
    public int Price { get; init; }
}
