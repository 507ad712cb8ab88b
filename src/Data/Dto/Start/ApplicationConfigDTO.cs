using System.Globalization;

namespace Tarvo.Data.DTO;

/// <summary>The server's rules that the client has to know.</summary>
public sealed class ApplicationConfigDTO : Record
{
    /// <summary>The stamina that one purchase restores.</summary>
    public int PaidStamina { get; init; }

    /// <summary>The price of one purchase, in gems.</summary>
    public int PaidStaminaGem { get; init; }
    public int PaidStaminaLimitPerDay { get; init; }

    /// <summary>The time at which daily counts are reset, as "HH:mm tt".</summary>
    [JsonPropertyName("date_time_string_to_reset_day")]
    public string DataTimeStringToResetDay { get; init; } = "";

    [JsonPropertyName("beginning_of_next_week")]
    public string BeginningOfNextWeekText { get; init; } = "";
    public int SupportUnitStatusRatio { get; init; }

    /// <summary>The stamina up to which it recovers by itself.</summary>
    public int MaxRecoverStamina { get; init; }
    public int RecoverStaminaIntervalSeconds { get; init; }
    public int RecoverStaminaByInterval { get; init; }

    /// <summary>The most stamina that a player can hold.</summary>
    public int MaxStamina { get; init; }
    public int AddStaminaByLevelUp { get; init; }

    /// <summary>The first entry with an age above the player's applies.</summary>
    public IReadOnlyList<LimitPurchasePriceByAgeDTO> LimitPurchasePriceByAge { get; init; } = [];
    public int MaxSkipCount { get; init; }
    public int MaxPartyPresetCount { get; init; }
    public int MaxSealDeckPresetCount { get; init; }
    public string TowerReleaseRequiredQuestCode { get; init; } = "";
    public string RecollectionReleaseRequiredQuestCode { get; init; } = "";

    [JsonPropertyName("ex_boss_stage_release_required_quest_code")]
    public string EXBossQuestReleaseRequiredQuestCode { get; init; } = "";
    public IReadOnlyList<string> QuestBuffEnableCategoryCodes { get; init; } = [];
    public IReadOnlyList<string> QuestBuffEnableQuestType { get; init; } = [];

    /// <summary>The factor by which the buff raises a quest's stamina cost.</summary>
    public int QuestBuffUseStamina { get; init; }

    /// <summary>For each perk level.</summary>
    public int MaxRepickCount { get; init; }
    public int FreeRepickCount { get; init; }
    public int RepickGemCount { get; init; }

    /// <summary>When weekly counts are reset.</summary>
    [JsonIgnore]
    public DateTime BeginningOfNextWeek { get; private set; }

    /// <summary>The time at which the game day changes.</summary>
    public TimeSpan ResetTimeOfDay =>
        DateTime.TryParseExact(DataTimeStringToResetDay, "HH:mm tt", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time.TimeOfDay
            : TimeSpan.FromHours(DefineValue.RESET_DAY_HOUR);

    public override void OnAfterDeserialize() => BeginningOfNextWeek = BeginningOfNextWeekText.ToDateTime(DateTime.MinValue);
}
