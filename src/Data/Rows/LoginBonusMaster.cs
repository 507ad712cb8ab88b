/*
 * Holds the rows that make up a login bonus. Days refer to their bonus by LoginBonusCode, rewards
 * refer to their day by LoginBonusScheduleCode, and the bonus names its condition in
 * ConditionCode. Only the bonus has a period, which OnAfterDeserialize parses from text.
 */
namespace Tarvo.Data.Master;

/// <summary>A run of daily presents.</summary>
public sealed class LoginBonusMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Priority { get; init; }
    public string Repeat { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string NaviName { get; init; } = "";
    public string NaviComment { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public string ConditionCode { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningAt { get; private set; }

    [JsonIgnore]
    public DateTime EndAt { get; private set; }

    /// <summary>
    /// Looks at the text, because EndAt holds the latest date when no end was given.
    /// </summary>
    public bool HasEndAt => EndAtText.Length > 0;

    /// <summary>
    /// Must run before the dates are read, as both start out as the earliest date. An empty end
    /// becomes the latest date, so the bonus stays open.
    /// </summary>
    public override void OnAfterDeserialize()
    {
        BeginningAt = BeginningAtText.ToDateTime(DateTime.MinValue);
        EndAt = EndAtText.ToDateTime(DateTime.MaxValue);
    }
}

/// <summary>One day of a login bonus.</summary>
public sealed class LoginBonusScheduleMaster : Record
{
    public string Code { get; init; } = "";
    public string LoginBonusCode { get; init; } = "";
    public int Day { get; init; }
}

/// <summary>What a day gives.</summary>
public sealed class LoginBonusRewardItemMaster : Record
{
    /// <summary>
    /// Rewards of the same day share LoginBonusScheduleCode.
    /// </summary>
    public string Code { get; init; } = "";
    public string LoginBonusScheduleCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}

/// <summary>Who receives a login bonus.</summary>
public sealed class LoginBonusConditionMaster : Record
{
    public string Code { get; init; } = "";
    public LoginBonusEnum.CONDITION Kind { get; init; }
}
