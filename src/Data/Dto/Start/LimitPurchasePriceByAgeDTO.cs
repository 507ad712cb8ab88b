namespace Tarvo.Data.DTO;

/// <summary>The monthly spending limit of players below an age; 0 for no limit.</summary>
public sealed class LimitPurchasePriceByAgeDTO : Record
{
    public int Age { get; init; }
    public int Price { get; init; }
}
