namespace Tarvo.Server.State;

/// <summary>All-out battles, by battle and period.</summary>
public sealed class AllOutBattlesSection
{
    public ByTime<Scores> Periods { get; set; } = [];

    /// <summary>The best score of each day, by difficulty.</summary>
    public ByTime<long> DailyScores { get; set; } = [];

    /// <summary>The scores of a period, and the challenge that is still to add to them.</summary>
    public sealed class Scores
    {
        public long BestScore { get; set; }

        /// <summary>The difficulty on which the best score was made.</summary>
        public string BestDifficulty { get; set; } = "";
        public long TotalScore { get; set; }

        /// <summary>Null while nobody fights.</summary>
        public Challenge? Challenge { get; set; }

        /// <summary>Of the latest challenge, once it is over.</summary>
        public ScoreDetailDTO LastScore { get; set; } = new();
        public bool WasMock { get; set; }
    }

    public sealed class Challenge
    {
        public string Difficulty { get; set; } = "";
        public bool IsMock { get; set; }
        public long EnemyHp { get; set; }
        public long Milliseconds { get; set; }

        /// <summary>Those that have fought: their units and seals are spent.</summary>
        public List<AllOutBattlePartyDTO> Parties { get; set; } = [];

        /// <summary>The party that was sent into battle last.</summary>
        public AllOutBattlePartyDTO? Sent { get; set; }

        /// <summary>What is in the scores already.</summary>
        public long Counted { get; set; }
    }
}
