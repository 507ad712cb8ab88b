/*
 * Holds a player's draw counters for one gacha, together with the times of the last draws. Each
 * time exists twice: as the text that is exchanged as JSON and as a parsed date that is left out
 * of it. OnAfterDeserialize fills the dates from the texts.
 */
namespace Tarvo.Data.DTO;

/// <summary>How often and when the player has drawn from a gacha. The limits and discounts of its buttons depend on it.</summary>
public sealed class GachaDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string GachaCode { get; set; } = "";

    [JsonPropertyName("last_picked_at")]
    public string LastPickedAtText { get; set; } = "";

    [JsonPropertyName("last_discount_picked_at")]
    public string LastDiscountPickedAtText { get; set; } = "";
    public int Count { get; set; }
    public int DailyCount { get; set; }
    public int LimitCount { get; set; }

    [JsonPropertyName("last_daily_picked_at")]
    public string LastDailyPickedAtText { get; set; } = "";

    /// <summary>
    /// Null until OnAfterDeserialize has run. A later change to the text doesn't reach this date,
    /// because the setter is private and only that method parses.
    /// </summary>
    [JsonIgnore]
    public DateTime? LastPickedAt { get; private set; }

    [JsonIgnore]
    public DateTime? LastDiscountPickedAt { get; private set; }

    [JsonIgnore]
    public DateTime? LastDailyPickedAt { get; private set; }

    public override void OnAfterDeserialize()
    {
        LastPickedAt = LastPickedAtText.ToOptionalDateTime();
        LastDiscountPickedAt = LastDiscountPickedAtText.ToOptionalDateTime();
        LastDailyPickedAt = LastDailyPickedAtText.ToOptionalDateTime();
    }
}
