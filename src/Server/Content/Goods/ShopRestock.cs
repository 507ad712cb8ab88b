using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>Goods whose stock is filled each time that their fair begins. Clients don't get this table; they see what is left.</summary>
public sealed class ShopRestock : Record
{
    /// <summary>That of the goods.</summary>
    public string Code { get; init; } = "";

    /// <summary>The start of the fair's time that this week knows; it may still be to come.</summary>
    public DateOnly Day { get; init; }

    /// <summary>The start of the time before that one.</summary>
    public DateOnly DayBefore { get; init; }
}
