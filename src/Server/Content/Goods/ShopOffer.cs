using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>Special terms of goods: they are popular, or sold only for a time. Clients see only what follows from it.</summary>
public sealed class ShopOffer : Record
{
    /// <summary>The code of the goods.</summary>
    public string Code { get; init; } = "";
    public bool IsHot { get; init; }
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}
