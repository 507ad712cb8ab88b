using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A line of the draw history. The client attaches the master rows of what was drawn.</summary>
public sealed class GachaLogDTO : Record
{
    public string GachaCode { get; init; } = "";
    public string GachaName { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string SealCode { get; init; } = "";
    public int Quantity { get; init; }
    public string ExchangeItemCode { get; init; } = "";
    public int ExchangeItemAmount { get; init; }

    [JsonPropertyName("created_at")]
    public string CreatedAtText { get; init; } = "";

    [JsonIgnore]
    public DateTime CreatedAt { get; private set; }

    [JsonIgnore]
    public UnitMaster? UnitMaster { get; set; }

    [JsonIgnore]
    public ItemMaster? ItemMaster { get; set; }

    [JsonIgnore]
    public SealMaster? SealMaster { get; set; }

    [JsonIgnore]
    public ItemMaster? ExchangeItemMaster { get; set; }

    /// <exception cref="FormatException">The line has no date.</exception>
    public override void OnAfterDeserialize() => CreatedAt = CreatedAtText.ToDateTime();
}
