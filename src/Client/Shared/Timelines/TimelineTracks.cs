using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Core;

/// <summary>What the game's timelines do beside moving things.</summary>
public static class TimelineTracks
{
    /// <summary>A stretch that a wish to skip jumps to the end of.</summary>
    public static Timeline SkipArea(
        this Timeline timeline,
        TimelinePlayer player,
        SkipAreaAdapter adapter,
        string id,
        float start,
        float length
    ) =>
        timeline.Add(
            new(start, length)
            {
                Running = _ =>
                {
                    if (adapter.Take(id))
                        player.Elapsed = start + length;
                },
            }
        );

    /// <summary>Stands still there until the player taps.</summary>
    public static Timeline WaitClick(
        this Timeline timeline,
        TimelinePlayer player,
        float time,
        Action? paused = null,
        Action? resumed = null
    ) => timeline.Call(time, () => Stage.Current.Shared.Get<WaitClickModel>().Pause(player, paused, resumed));
}
