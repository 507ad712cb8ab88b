namespace Tarvo.Data.Master;

/// <summary>A boss fought by several quests under shared settings.</summary>
public sealed class AllOutBattleMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AllOutBattleSettingCode { get; init; } = "";

    [JsonPropertyName("sd_name")]
    public string FigureName { get; init; } = "";

    [JsonIgnore]
    public string SDName => $"unit_sd_{FigureName}_Control";

    public string PortraitName => "unit_sp_cutin_" + FigureName;
}

/// <summary>A quest against the boss, and how much its score counts.</summary>
public sealed class AllOutBattleQuestMaster : Record
{
    public string Code { get; init; } = "";
    public string AllOutBattleCode { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public int SortOrder { get; init; }
    public int ScoreMultiplier { get; init; }
}

/// <summary>The limits of all-out battles.</summary>
public sealed class AllOutBattleSettingMaster : Record
{
    public string Code { get; init; } = "";
    public int MaxBP { get; init; }
    public int MaxHPGauge { get; init; } // HP that one bar of the boss gauge shows
    public int RepickCount { get; init; }
    public int BPIncrement { get; init; }
    public int MaxTryCount { get; init; }
    public int DailyChallengeCount { get; init; }
}
