using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>What is special about goods: that many want them, or that they are sold only for a time. Clients see its outcome only.</summary>
public sealed class ShopOffer : Record
{
    /// <summary>That of the goods.</summary>
    public string Code { get; init; } = "";
    public bool IsHot { get; init; }
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}
