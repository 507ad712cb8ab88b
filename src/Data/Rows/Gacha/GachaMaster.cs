/*
 * Describes a gacha: its exchange, tab, pictures and period. After loading, OnAfterDeserialize
 * parses the two date texts into BeginningAt and EndAt, which are null until then.
 */
namespace Tarvo.Data.Master;

/// <summary>A gacha with its period and pictures.</summary>
public sealed class GachaMaster : Record
{
    public static readonly string DefaultGachaAssetName = "gacha_box_0001";

    public enum KIND
    {
        None = 0,
        Tutorial = 9999,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>The exchange for the points that the gacha's draws earn.</summary>
    public string GachaCeilingCode { get; init; } = "";

    public string GachaTabCode { get; init; } = "";
    /// <summary>
    /// A plain integer, so it needs a cast before it is compared with KIND.
    /// </summary>
    public int Kind { get; init; }
    public int Priority { get; init; }
    public bool IsDisplayedWhenAvailable { get; init; }
    public string BannerAssetName { get; init; } = "";
    public string AssetName { get; init; } = "";

    [JsonPropertyName("effect_asset_name")]
    public string EffectAssetNameText { get; init; } = "";

    public string SubAssetName { get; init; } = "";
    public bool DetailButton { get; init; }
    public int TipsCount { get; init; }

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    /// <summary>
    /// Nullable, unlike the dates of events, so callers must handle a gacha without a start.
    /// </summary>
    [JsonIgnore]
    public DateTime? BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime? EndAt { get; private set; }

    /// <summary>
    /// Falls back to the default box, so callers get a usable name even when the column is empty.
    /// </summary>
    [JsonIgnore]
    public string EffectAssetName => EffectAssetNameText.Length == 0 ? DefaultGachaAssetName : EffectAssetNameText;

    /// <summary>
    /// Built from the gacha's code, not from AssetName. It is empty when there are no tips, so
    /// check for that before loading a picture.
    /// </summary>
    public string TipsButtonAssetName => TipsCount == 0 ? "" : $"tips_button_{Code}";

    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToOptionalDateTime();
        EndAt = EndAtText.ToOptionalDateTime();
    }
}
