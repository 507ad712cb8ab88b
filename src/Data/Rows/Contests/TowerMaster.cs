using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>A tower that is climbed floor by floor. It is open on certain weekdays.</summary>
public sealed class TowerMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string AssetName { get; init; } = "";

    [JsonPropertyName("open_days")]
    public string OpenDaysText { get; init; } = ""; // 0 is Sunday

    public int SortOrder { get; init; }
    public string QuestTableGroupCode { get; init; } = "";
    public int FreeClearLevel { get; init; }
    public int DailyClearLimitCount { get; init; }
    public string MissionCategoryCode { get; init; } = "";
    public string StartStoryCode { get; init; } = "";
    public int MaxLevel { get; init; } // 0: none
    public bool CanAuto { get; init; }

    [JsonIgnore]
    public IReadOnlyList<int> OpenDays { get; private set; } = [];

    public string OpenDaysString { get; private set; } = "";

    public string TowerEffectAssetName => AssetName + "_tower_effect";

    public string TowerNamePlateAssetName => AssetName + "_towername";

    public string TowerLoopPlateAssetName => AssetName + "_tower_loop";

    public string TowerEndPlateAssetName => AssetName + "_tower_end";

    public string TowerBackgroundAssetName => AssetName + "_background";

    public string TowerFoundationAssetName => AssetName + "_foundation";

    public string TowerTopBottomBorderAssetName => AssetName + "_border";

    public string TowerClearAssetName => AssetName + "_clear";

    /// <summary>Whether the tower is open on this game day. One without days never is.</summary>
    public bool IsTowerEnableNowTime(DateTime nowTime) => OpenDays.Contains((int)GameDay.Of(nowTime).DayOfWeek);

    /// <summary>Whether a level is exempt from the daily limit, as the lower ones are.</summary>
    public bool IsFree(int level) => level <= FreeClearLevel;

    public bool HasTriesLeft(TowerDTO progress) => IsFree(progress.CurrentLevel) || progress.DailyClearCount < DailyClearLimitCount;

    public override void OnAfterDeserialize()
    {
        OpenDays = Comma.Numbers(OpenDaysText);
        OpenDaysString = string.Join("・", OpenDays.Select(DayName));
    }

    static char DayName(int day) =>
        day is >= 0 and < 7 ? "日月火水木金土"[day] : throw new FormatException($"{day} is no day of the week.");
}
