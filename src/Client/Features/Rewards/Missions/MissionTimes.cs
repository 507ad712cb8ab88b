using System.Globalization;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;

namespace Tarvo.View.Shared;

/// <summary>How long missions and panels stay.</summary>
static class MissionTimes
{
    /// <summary>Empty for a mission that never ends.</summary>
    public static string Remaining(MissionDTO mission, ApplicationConfigDTO config)
    {
        if (mission is not { MissionMaster: { } master, MissionCategoryMaster: { } category })
            return "";
        var now = ServerTime.Now;
        TimeSpan? left = category.ResetType switch
        {
            MissionEnum.RESET_KIND.Weekly => config.BeginningOfNextWeek - now,
            MissionEnum.RESET_KIND.Daily when NextReset(config, now) is { } reset => (reset < master.EndAt ? reset : master.EndAt) - now,
            _ when master.EndAtText.Length > 0 => master.EndAt - now,
            _ => null,
        };
        return left is { } time ? "あと" + Largest(time) : "";
    }

    static DateTime? NextReset(ApplicationConfigDTO config, DateTime now)
    {
        const string format = "HH:mm tt";
        var culture = CultureInfo.InvariantCulture;
        if (!DateTime.TryParseExact(config.DataTimeStringToResetDay, format, culture, DateTimeStyles.None, out var time))
            return null;
        var today = now.Date + time.TimeOfDay;
        return today < now ? today.AddDays(1) : today;
    }

    /// <summary>Only the largest unit; what is over has no minute left.</summary>
    public static string Largest(TimeSpan left) =>
        left.TotalDays >= 1 ? $"{left.Days}日"
        : left.TotalHours >= 1 ? $"{left.Hours}時間"
        : $"{Math.Max(0, left.Minutes)}分";
}
