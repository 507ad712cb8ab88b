namespace Tarvo.Server.State;

/// <summary>All-out battles: scores, and the challenge under way.</summary>
public sealed class AllOutBattlesSection
{
    /// <summary>The game day that the daily figures are of.</summary>
    public DateOnly Day { get; set; }
    public Dictionary<string, Standing> Battles { get; set; } = [];

    public sealed class Standing
    {
        /// <summary>The begin of the period that the scores are of.</summary>
        public string Period { get; set; } = "";
        public long BestScore { get; set; }

        /// <summary>The difficulty on which the best score was made.</summary>
        public string BestDifficulty { get; set; } = "";
        public long TotalScore { get; set; }

        /// <summary>Real challenges begun today, and today's best score of each difficulty.</summary>
        public int Challenges { get; set; }
        public Dictionary<string, long> BestToday { get; set; } = [];

        /// <summary>The difficulty being fought, or nothing.</summary>
        public string Difficulty { get; set; } = "";
        public bool IsMock { get; set; }
        public long EnemyHp { get; set; }
        public long Milliseconds { get; set; }
        public List<AllOutBattlePartyDTO> Parties { get; set; } = [];
        public ScoreDetailDTO LastScore { get; set; } = new();
    }
}
