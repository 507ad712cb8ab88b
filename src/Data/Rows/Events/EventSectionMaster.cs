namespace Tarvo.Data.Master;

/// <summary>A phase of an event with its own top screen, music and opening story.</summary>
public sealed class EventSectionMaster : Record
{
    public enum KIND
    {
        Challenge = 0,
        Display = 1,
    }

    public string Code { get; init; } = "";
    public string EventCode { get; init; } = "";
    public int Kind { get; init; }
    public string TopAssetName { get; init; } = "";
    public string BGMAssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
    public string StartStoryCode { get; init; } = "";
    public int TipsCount { get; init; }

    public string LogoAnimationAssetName => "logo_anim_" + TopAssetName;

    public string PreTransitionAssetName => "transition_" + TopAssetName;

    public string HomeButtonAssetName => "home_button_" + TopAssetName;

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none, so that the section is over.</summary>
    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MinValue);

    public bool IsOpen => Period.IsNow(BeginningAtDateTime, EndAtDateTime);

    /// <summary>Whether the event can be played, not just viewed.</summary>
    public bool IsChallenge => Kind == (int)KIND.Challenge;

    public string GetTipsAssetName(int index) => $"tips_{TopAssetName}_{index}";

    public string GetRemainTimeText(DateTime now) => Period.RemainingText(EndAtDateTime, now);
}
