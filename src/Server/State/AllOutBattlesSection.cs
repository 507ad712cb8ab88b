namespace Tarvo.Server.State;

/// <summary>All-out battles, by battle and period.</summary>
public sealed class AllOutBattlesSection
{
    public ByTime<Scores> Periods { get; set; } = [];

    /// <summary>The best score of each day, by difficulty.</summary>
    public ByTime<long> DailyScores { get; set; } = [];

    /// <summary>The scores of a period, and the challenge under way.</summary>
    public sealed class Scores
    {
        public long BestScore { get; set; }

        /// <summary>The difficulty of the best score.</summary>
        public string BestDifficulty { get; set; } = "";
        public long TotalScore { get; set; }

        /// <summary>Null if none is under way.</summary>
        public Challenge? Challenge { get; set; }

        /// <summary>The score of the last finished challenge.</summary>
        public ScoreDetailDTO LastScore { get; set; } = new();
        public bool WasMock { get; set; }
    }

    public sealed class Challenge
    {
        public string Difficulty { get; set; } = "";
        public bool IsMock { get; set; }
        public long EnemyHp { get; set; }
        public long Milliseconds { get; set; }

        /// <summary>The parties that have fought. Their units and seals are spent.</summary>
        public List<AllOutBattlePartyDTO> Parties { get; set; } = [];

        /// <summary>The party that was sent into battle last.</summary>
        public AllOutBattlePartyDTO? Sent { get; set; }

        /// <summary>The damage that is already in the scores.</summary>
        public long Counted { get; set; }
    }
}
