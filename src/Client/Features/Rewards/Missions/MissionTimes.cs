/*
 * Turns the time until a mission resets or ends into a short text, choosing the deadline by the
 * category's reset type.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Formats the remaining time of missions.</summary>
static class MissionTimes
{
    /// <summary>Empty for a mission that never ends.</summary>
    public static string Remaining(MissionDTO mission, ApplicationConfigDTO config)
    {
        if (mission is not { MissionMaster: { } master, MissionCategoryMaster: { } category })
            return "";
        var now = ServerTime.Now;
        // A daily mission counts down to its next reset or its own end, whichever comes first.
        TimeSpan? left = category.ResetType switch
        {
            MissionEnum.RESET_KIND.Weekly => config.BeginningOfNextWeek - now,
            MissionEnum.RESET_KIND.Daily => new[] { NextReset(config, now), master.EndAt }.Min() - now,
            _ when master.EndAtText.Length > 0 => master.EndAt - now,
            _ => null,
        };
        return left is { } time ? "あと" + TimeLeft.Largest(time) : "";
    }

    static DateTime NextReset(ApplicationConfigDTO config, DateTime now)
    {
        // With a reset at 4:00, 3:00 gives today's reset and 5:00 gives tomorrow's.
        var today = now.Date + config.ResetTimeOfDay;
        return today < now ? today.AddDays(1) : today;
    }
}
