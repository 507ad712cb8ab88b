/*
 * Describes a product on sale, with its price, limits and dates. The four dates arrive as text and
 * become usable only once OnAfterDeserialize has parsed them; until then their DateTime
 * counterparts are null. JsonIgnore keeps the serializer from treating those counterparts as
 * fields of their own.
 */
namespace Tarvo.Data.Master;

/// <summary>A product of the gem shop.</summary>
public sealed class PaymentMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string SubName { get; init; } = "";
    public int Kind { get; init; }
    public int Price { get; init; }
    public int Order { get; init; }
    public int ResetKind { get; init; }
    public int BuyLimitCount { get; init; }
    public bool IsPack { get; init; }
    public bool WithAppPay { get; init; }
    public string BgAssetName { get; init; } = "";
    public string ProductAssetName { get; init; } = "";

    [JsonPropertyName("is_new_until")]
    public string IsNewUntilText { get; init; } = "";

    [JsonPropertyName("is_hot_until")]
    public string IsHotUntilText { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    /// <summary>When the product stops being marked as new.</summary>
    [JsonIgnore]
    public DateTime? IsNewUntil { get; private set; }

    /// <summary>When the product stops being marked as hot.</summary>
    [JsonIgnore]
    public DateTime? IsHotUntil { get; private set; }

    [JsonIgnore]
    public DateTime? BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime? EndAt { get; private set; }

    /// <summary>
    /// Each result can be null, and in C# a comparison such as now &lt; EndAt is false when EndAt
    /// is null. Code that checks the period must therefore handle null before it compares.
    /// </summary>
    public override void OnAfterDeserialize()
    {
        IsNewUntil = IsNewUntilText.ToOptionalDateTime();
        IsHotUntil = IsHotUntilText.ToOptionalDateTime();
        BeginningAt = BeginningAtText.ToOptionalDateTime();
        EndAt = EndAtText.ToOptionalDateTime();
    }
}
