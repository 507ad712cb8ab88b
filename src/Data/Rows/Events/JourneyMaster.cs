/*
 * Describes an expedition: its duration, its unit frames, the groups that its conditions, bonus
 * units and drops come from, and its period. The dates arrive as text, and OnAfterDeserialize
 * turns them into BeggingAt and EndAt, which hold the default date until it has run.
 */
namespace Tarvo.Data.Master;

/// <summary>An expedition that units can be sent on for some time.</summary>
public sealed class JourneyMaster : Record
{
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public string AssetName { get; init; } = "";
    public int Time { get; init; } // minutes
    public int Frame { get; init; }

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public string SuccessConditionGroupCode { get; init; } = "";
    public string BonusUnitGroupCode { get; init; } = "";
    public string DropItemGroupCode { get; init; } = "";
    public string FeaturedDropItemGroupCode { get; init; } = "";
    public int BonusUnitFromMasterNum { get; init; }

    [JsonIgnore]
    public DateTime BeggingAt { get; private set; }

    [JsonIgnore]
    public DateTime EndAt { get; private set; }

    public string PanelImageAssetName => Asset("journey_btn_");

    public string DetailBgAssetName => Asset("journey_detail_bg_");

    public string BackgroundAssetName => Asset("journey_bg_");

    /// <summary>An invalid date must not make the whole table fail: it is logged, and the journey counts as over.</summary>
    public override void OnAfterDeserialize()
    {
        BeggingAt = Bound(BeginningAtText, DateTime.MinValue, "begging_at");
        // A missing end leaves the journey open for good, but an unreadable one gives the earliest
        // date and so closes it.
        EndAt = Bound(EndAtText, DateTime.MaxValue, "end_at");
    }

    /// <summary>
    /// Without an asset name the result is empty too, so that a bare prefix is not taken for a
    /// picture's name.
    /// </summary>
    string Asset(string prefix) => AssetName.Length == 0 ? "" : prefix + AssetName;

    static DateTime Bound(string text, DateTime open, string field)
    {
        try
        {
            return text.ToDateTime(open);
        }
        catch (FormatException)
        {
            Log.Error(
                $"<color=\"yellow\">journey_master</color> の <color=\"yellow\"{field}<color> のフォーマットが正しくありません {text}"
            );
            // Not the open value: for an end date that would keep a journey with a broken row
            // running forever.
            return DateTime.MinValue;
        }
    }
}
