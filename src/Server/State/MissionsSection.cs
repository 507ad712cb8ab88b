using Tarvo.Server.Content;
using Reset = Tarvo.Data.Enum.Shared.MissionEnum.RESET_KIND;

namespace Tarvo.Server.State;

/// <summary>The player's progress in missions. One without progress has no record.</summary>
public sealed class MissionsSection
{
    public ByTime<MissionDTO> Progress { get; set; } = [];

    /// <summary>The highest floor won, by tower.</summary>
    public Dictionary<string, long> Floors { get; set; } = [];

    /// <summary>The start of the day, week or fair that a mission's record is for.</summary>
    public static string BeginOf(GameWorld world, MissionMaster row, DateOnly today) =>
        world.Find<MissionCategoryMaster>(row.CategoryCode)?.ResetType switch
        {
            Reset.Daily => today.Text(),
            Reset.Weekly => today.Week().Text(),
            _ => row.BeginningAtText,
        };
}
