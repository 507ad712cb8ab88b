namespace Tarvo.Data.Master;

/// <summary>A period with better rewards or drops, or with more open days of the towers.</summary>
public sealed class CampaignMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string CategoryName { get; init; } = "";
    public string Description { get; init; } = "";
    public string AssetName { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public int SortOrder { get; init; }

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none, so that the campaign never runs.</summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MinValue);

    public bool IsSession => IsSessionForDate(ServerTime.Now);

    public bool IsSessionForDate(DateTime date) => BeginningAt <= date && date <= EndAt;

    public bool IsExpiringWithinDays(DateTime now, int days) => BeginningAt <= now && EndAt <= now.AddDays(days);

    public string GetRemainTimeText(DateTime now) => Period.RemainingText(EndAt, now);
}
