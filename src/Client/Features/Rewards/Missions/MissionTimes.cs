using System.Globalization;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>How long missions stay.</summary>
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
        return left is { } time ? "あと" + TimeLeft.Largest(time) : "";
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
}
