/*
 * Holds the scores, ranks, enemy health and used parties of one all-out battle. The properties are
 * init-only, so a new state means a new object. AllOutBattleSkipDTO searches QuestInfos by quest
 * code to find the score that a skip gives. Each entry of ContentsPointRewards names its points by
 * PointId.
 */
namespace Tarvo.Data.DTO;

/// <summary>The player's state in an all-out battle.</summary>
public sealed class AllOutBattleDTO : Record
{
    public long ID { get; init; }
    public long PlayerID { get; init; }
    public string AllOutBattleCode { get; init; } = "";

    /// <summary>The stage being fought.</summary>
    public string CurrentAllOutBattleQuestCode { get; init; } = "";
    public long Score { get; init; }
    public long MaxScore { get; init; }
    public long TotalScore { get; init; }
    public long CurrentScore { get; init; }

    /// <summary>
    /// The key is plural, but the value is a single object and not a list.
    /// </summary>
    [JsonPropertyName("score_details")]
    public ScoreDetailDTO ScoreDetail { get; init; } = new();
    public long CurrentEnemyHP { get; init; }
    public long MaxEnemyHP { get; init; }
    /// <summary>
    /// Tells which units and seals are already spent.
    /// </summary>
    public IReadOnlyList<AllOutBattlePartyDTO> UsedParties { get; init; } = [];
    public IReadOnlyList<QuestInfo> QuestInfos { get; init; } = [];
    public int Rank { get; init; }
    public int TotalRank { get; init; }
    public IReadOnlyList<ContentsPointDTO> ContentsPoints { get; init; } = [];
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards { get; init; } = [];
    public int DailyChallengeCount { get; init; }

    /// <summary>Whether the battle is only for practice.</summary>
    public bool MockBattle { get; init; }
}
