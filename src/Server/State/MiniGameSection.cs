namespace Tarvo.Server.State;

/// <summary>The player's results in the mini game of a season, and the run under way.</summary>
public sealed class MiniGameSection
{
    public string Season { get; set; } = "";
    public long BestScore { get; set; }

    /// <summary>The best score of each day.</summary>
    public SortedDictionary<string, long> DailyScores { get; set; } = [];

    /// <summary>0 while nobody plays: each run counts once.</summary>
    public uint Seed { get; set; }
    public int RunID { get; set; }
    public DateTimeOffset StartedAt { get; set; }
}
