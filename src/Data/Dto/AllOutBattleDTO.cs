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

    [JsonPropertyName("score_details")]
    public ScoreDetailDTO ScoreDetail { get; init; } = new();
    public long CurrentEnemyHP { get; init; }
    public long MaxEnemyHP { get; init; }
    public IReadOnlyList<AllOutBattlePartyDTO> UsedParties { get; init; } = [];
    public IReadOnlyList<QuestInfo> QuestInfos { get; init; } = [];
    public int Rank { get; init; }
    public int TotalRank { get; init; }
    public IReadOnlyList<ContentsPointDTO> ContentsPoints { get; init; } = [];
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards { get; init; } = [];
    public int DailyChallengeCount { get; init; }

    /// <summary>A battle for practice only.</summary>
    public bool MockBattle { get; init; }
}

/// <summary>What the last score is made of.</summary>
public sealed class ScoreDetailDTO : Record
{
    public long TotalScore { get; init; }
    public long ClearScore { get; init; }
    public long EnemyHpScore { get; init; }
    public long BattleTotalTimeScore { get; init; }
}

/// <summary>One stage of an all-out battle.</summary>
public sealed class QuestInfo : Record
{
    public string AllOutBattleQuestCode { get; init; } = "";
    public long EnemyHP { get; init; }

    /// <summary>The best score of the day, which a skip grants again; a stage without one cannot be skipped.</summary>
    public long MaxDailyScore { get; init; }
}

/// <summary>A party that has fought, whose units and seals are spent.</summary>
public sealed class AllOutBattlePartyDTO : Record
{
    public long ID { get; init; }
    public long AllOutBattleID { get; init; }
    public int Index { get; init; }

    [JsonPropertyName("used_unit_ids")]
    public IReadOnlyList<long> UsedUnitIDs { get; init; } = [];

    [JsonPropertyName("used_seal_ids")]
    public IReadOnlyList<long> UsedSealIDs { get; init; } = [];
}

/// <summary>What a skip of one stage will give; an unknown stage gives nothing.</summary>
public sealed class AllOutBattleSkipDTO(AllOutBattleDTO allOutBattleDTO, string allOutBattleQuestCode, int skipCount)
{
    public AllOutBattleDTO AllOutBattleDTO { get; } = allOutBattleDTO;
    public int SkipCount { get; } = skipCount;
    public long Score { get; } =
        allOutBattleDTO.QuestInfos.FirstOrDefault(info => info.AllOutBattleQuestCode == allOutBattleQuestCode)?.MaxDailyScore ?? 0;
}
