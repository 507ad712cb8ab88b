/*
 * Describes a season of recurring content: its period, its assets, whose names are built on
 * TopAssetName, and its texts for display. The dates are parsed at each read, while the month and
 * day texts are made once, in OnAfterDeserialize, and stay empty until then.
 */
namespace Tarvo.Data.Master;

/// <summary>A season of recurring content.</summary>
public sealed class RegularSectionMaster : Record
{
    public enum KIND
    {
        Challenge = 0,
        Display = 1,
    }

    public string Code { get; init; } = "";
    public string RegularCode { get; init; } = "";
    public int Kind { get; init; }
    public string TopAssetName { get; init; } = "";
    public string BGMAssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
    public string StartStoryCode { get; init; } = "";
    public int TipsCount { get; init; }

    [JsonIgnore]
    public string BeginningMonthAndDayText { get; set; } = "";

    [JsonIgnore]
    public string EndMonthAndDayText { get; set; } = "";

    public string LogoAnimationAssetName => "logo_anim_" + TopAssetName;

    public string PreTransitionAssetName => "transition_" + TopAssetName;

    public string HomeButtonAssetName => "home_button_" + TopAssetName;

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none, so that the season is over.</summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MinValue);

    /// <summary>Whether the content can be played now.</summary>
    public bool IsOpenChallenge => Kind == (int)KIND.Challenge && BeginningAtDateTime <= ServerTime.Now && ServerTime.Now <= EndAtDateTime;

    /// <summary>
    /// For the asset name "x" and index 2 this gives "tips_x_2"; the caller chooses the index.
    /// </summary>
    public string GetTipsAssetName(int index) => $"tips_{TopAssetName}_{index}";

    /// <summary>
    /// Counts from the time passed in, while IsOpenChallenge reads ServerTime.Now; pass that
    /// clock's time to keep the two consistent.
    /// </summary>
    public string GetRemainTimeText(DateTime now) => Period.RemainingText(EndAtDateTime, now);

    public override void OnAfterDeserialize()
    {
        // Has to wait until the row is loaded, because both dates come from the texts BeginningAt
        // and EndAt.
        BeginningMonthAndDayText = MonthAndDay(BeginningAtDateTime);
        EndMonthAndDayText = MonthAndDay(EndAtDateTime);
    }

    /// <summary>
    /// MinValue is the fallback for a missing date, so it gives an empty text instead of "1/1".
    /// Numbers are not padded: 5 March gives "3/5".
    /// </summary>
    static string MonthAndDay(DateTime date) => date == DateTime.MinValue ? "" : $"{date.Month}/{date.Day}";
}
