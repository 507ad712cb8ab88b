/*
 * Holds the records of gacha history: draws, the items in them, exchanges of ceiling points and
 * the items these brought. Detail records refer to their parent by id, through GachaLogId and
 * GachaCeilingLogId. Only GachaLogDTO has logic: it parses its date after deserialization and has
 * room for master rows that other code attaches.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>One line of the draw history; the client attaches the rows of what was drawn.</summary>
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

    /// <summary>
    /// Kept as text so that OnAfterDeserialize can parse it with ToDateTime.
    /// </summary>
    [JsonPropertyName("created_at")]
    public string CreatedAtText { get; init; } = "";

    /// <summary>
    /// Stays at the default DateTime until OnAfterDeserialize has run, so it mustn't be used for
    /// sorting or display before that.
    /// </summary>
    [JsonIgnore]
    public DateTime CreatedAt { get; private set; }

    /// <summary>
    /// Not part of the JSON, so this and the other master rows are null after deserialization until
    /// they are attached. Readers must allow for null.
    /// </summary>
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

/// <summary>One thing of a draw, as the history keeps it.</summary>
public sealed class GachaItemLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    /// <summary>
    /// Links the item to its draw; several items can carry the same value.
    /// </summary>
    public long GachaLogId { get; init; }
    public int Kind { get; init; }
    public string ItemCode { get; init; } = "";
    public string UnitCode { get; init; } = "";
    public string SealCode { get; init; } = "";
    public int ItemQuantity { get; init; }
    public string ConvertedItemCode { get; init; } = "";
    public int ConvertedItemAmount { get; init; }
    public string ExchangeItemCode { get; init; } = "";
    public int ExchangeItemAmount { get; init; }
}

/// <summary>A spending of ceiling points.</summary>
public sealed class GachaCeilingLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    public string GachaCeilingCode { get; init; } = "";
    /// <summary>
    /// Stored beside the balances before and after. Nothing here derives one from the others, so
    /// code that creates a record must supply all three consistently.
    /// </summary>
    public int RequiredPoint { get; init; }
    public int BeforePoint { get; init; }
    public int AfterPoint { get; init; }
    public int BeforeCount { get; init; }
    public int AfterCount { get; init; }
}

/// <summary>What a spending of ceiling points brought.</summary>
public sealed class GachaCeilingItemLogDTO : Record
{
    public long Id { get; init; }
    public long PlayerId { get; init; }
    /// <summary>
    /// Refers to the GachaCeilingLogDTO of the exchange that brought this item.
    /// </summary>
    public long GachaCeilingLogId { get; init; }
    public string RewardItemCode { get; init; } = "";
    public int RewardItemQuantity { get; init; }
}
