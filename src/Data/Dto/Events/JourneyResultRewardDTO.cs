namespace Tarvo.Data.DTO;

/// <summary>An item that a unit brought back.</summary>
public sealed class JourneyResultRewardDTO : Record
{
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }

    [JsonPropertyName("item_holder_unit_code")]
    public string UnitCode { get; init; } = "";
}
