/*
 * Describes one present, whose dates and item row are completed in two steps after loading:
 * OnAfterDeserialize parses the date texts, and SetMasters attaches the row of the item.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A present of one item.</summary>
public sealed class PresentDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string BodyText { get; set; } = "";
    public string ItemCode { get; set; } = "";
    public int Quantity { get; set; }

    [JsonPropertyName("received_at")]
    public string ReceivedAtText { get; set; } = "";

    [JsonPropertyName("expired_at")]
    public string ExpiredAtText { get; set; } = "";

    /// <summary>
    /// Set only by OnAfterDeserialize and null before it, whatever the text holds.
    /// </summary>
    [JsonIgnore]
    public DateTime? ReceivedAt { get; private set; }

    /// <summary>Null if the present never expires.</summary>
    [JsonIgnore]
    public DateTime? ExpiredAt { get; private set; }

    /// <summary>
    /// Null until SetMasters is called, despite the non-null type.
    /// </summary>
    public ItemMaster ItemMaster { get; private set; } = null!;

    public override void OnAfterDeserialize()
    {
        ReceivedAt = ReceivedAtText.ToOptionalDateTime();
        ExpiredAt = ExpiredAtText.ToOptionalDateTime();
    }

    public void SetMasters(ItemMaster master) => ItemMaster = master;
}
