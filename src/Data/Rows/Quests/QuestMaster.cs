using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>A quest with its limits, its look and the conditions that open it.</summary>
public sealed class QuestMaster : Record
{
    public const int MISSION_COUNT = 3;

    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public QuestEnum.TYPE QuestType { get; init; }
    public QuestEnum.ENEMY_TYPE EnemyType { get; init; }
    public int SortOrder { get; init; }
    public QuestEnum.LIMIT_KIND TryLimitKind { get; init; }
    public int TryLimitCount { get; init; } // 0 for no limit
    public QuestEnum.SKIP_KIND SkippableKind { get; init; }
    public int SkippableCount { get; init; } // per day
    public int RecommendedPower { get; init; }
    public string MapObjectName { get; init; } = "";
    public string MapDisplayName { get; init; } = "";
    public string Description { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public string MissionGroupCode { get; init; } = "";
    public string ReleaseQuestCode { get; init; } = "";
    public string BgAssetName { get; init; } = "";
    public string BgmName { get; init; } = "";
    public string ThumbnailAssetName { get; init; } = "";
    public string EnemyDetailAssetName { get; init; } = "";

    [JsonPropertyName("enemy_group_codes")]
    public string EnemyGroupCodesText { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public bool IsEX { get; init; } // doesn't count as an ordinary hard quest
    public bool IsSP { get; init; } // never marked as new
    public bool IsDisplayedWhenAvailable { get; init; }
    public int QuestLevelType { get; init; }

    [JsonPropertyName("release_condition_codes")]
    public string ReleaseConditionCodesText { get; init; } = "";

    [JsonPropertyName("rule_codes")]
    public string RuleCodesText { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<string> ReleaseConditionCodes { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<string> RuleCodes { get; set; } = [];

    public string ElementQuestIconName => "icon_medium_item_" + Code;

    public string LogoName => "logo_" + Code;

    public string TopBgName => "top_bg_" + Code;

    public string SDName => $"unit_sd_{Code}_Control";

    public string QuestButtonName => "quest_btn_" + Code;

    public string DetailBgName => BgAssetName.Replace("battle", "detail");

    [JsonIgnore]
    public IReadOnlyList<string> EnemyGroupCodes => Comma.Codes(EnemyGroupCodesText);

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);

    public bool IsBoss => EnemyType == QuestEnum.ENEMY_TYPE.Boss;

    public bool IsDamageRanking => QuestType == QuestEnum.TYPE.DamageRanking;

    public bool IsBossRematch => QuestType == QuestEnum.TYPE.BossRematch;

    public bool IsBond => QuestType == QuestEnum.TYPE.Bond;

    public bool IsAllOutBattle => QuestType == QuestEnum.TYPE.AllOutBattle;

    public bool IsTournament => QuestType == QuestEnum.TYPE.Tournament;

    /// <summary>
    /// Returns how many more times the quest can be won, today or in total, depending on its limit. Null if there is no limit.
    /// </summary>
    /// <param name="record">Null if the quest hasn't been opened.</param>
    public int? TriesLeft(QuestDTO? record) =>
        TryLimitCount <= 0
            ? null
            : Math.Max(
                0,
                TryLimitCount - ((TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? record?.DailyClearCount : record?.TotalClearCount) ?? 0)
            );

    public bool CheckWithinPeriod(DateTime now) => Period.Contains(BeginningAt, EndAt, now);

    /// <summary>Whether the group's list shows the quest. Some are listed only while they are open.</summary>
    public bool IsListed(DateTime now) => !IsDisplayedWhenAvailable || CheckWithinPeriod(now);

    public override void OnAfterDeserialize()
    {
        ReleaseConditionCodes = Comma.Codes(ReleaseConditionCodesText);
        RuleCodes = Comma.Codes(RuleCodesText);
    }
}
