namespace Tarvo.Server.State;

/// <summary>The player's results in the mini game.</summary>
public sealed class MiniGameSection
{
    /// <summary>By season code, which serves as the beginning.</summary>
    public ByTime<Season> Seasons { get; set; } = [];

    public sealed class Season
    {
        public long BestScore { get; set; }

        /// <summary>The best score of each day.</summary>
        public SortedDictionary<string, long> DailyScores { get; set; } = [];

        /// <summary>Of the run under way; 0 if there is none. Each run counts once.</summary>
        public uint Seed { get; set; }
        public int RunID { get; set; }

        /// <summary>Of the last run that counted.</summary>
        public long LastScore { get; set; }
        public DateTimeOffset StartedAt { get; set; }
    }
}
