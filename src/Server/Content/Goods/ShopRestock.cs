using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>Goods that are restocked each time their fair begins. Clients don't get this table; they see what is left.</summary>
public sealed class ShopRestock : Record
{
    /// <summary>The code of the goods.</summary>
    public string Code { get; init; } = "";

    /// <summary>The start of the fair's period in this week's world, which may still be to come.</summary>
    public DateOnly Day { get; init; }

    /// <summary>The start of the period before that one.</summary>
    public DateOnly DayBefore { get; init; }
}
