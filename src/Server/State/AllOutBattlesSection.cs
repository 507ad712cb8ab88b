namespace Tarvo.Server.State;

/// <summary>All-out battles: scores, and the challenge under way, by battle and period.</summary>
public sealed class AllOutBattlesSection
{
    public ByTime<Standing> Standings { get; set; } = [];

    /// <summary>The best score of each day, by difficulty.</summary>
    public ByTime<long> DailyScores { get; set; } = [];

    public class Standing
    {
        public long BestScore { get; set; }

        /// <summary>The difficulty on which the best score was made.</summary>
        public string BestDifficulty { get; set; } = "";
        public long TotalScore { get; set; }

        /// <summary>The difficulty being fought, or nothing.</summary>
        public string Difficulty { get; set; } = "";
        public bool IsMock { get; set; }

        /// <summary>What is in the scores already of the challenge under way.</summary>
        public long Counted { get; set; }
        public long EnemyHp { get; set; }
        public long Milliseconds { get; set; }
        public List<AllOutBattlePartyDTO> Parties { get; set; } = [];
        public ScoreDetailDTO LastScore { get; set; } = new();
    }
}
