namespace Tarvo.Data.DTO;

/// <summary>The player's progress on one quest.</summary>
public sealed class QuestDTO : Record
{
    public long ID { get; set; }
    public long PlayerID { get; set; }
    public string QuestCode { get; set; } = "";
    public int DailyClearCount { get; set; }
    public int DailySkipCount { get; set; }
    public int TotalClearCount { get; set; }

    [JsonPropertyName("completed_mission_codes")]
    public IReadOnlyList<string> CompleteMissionCodes { get; set; } = [];
    public IReadOnlyList<string> DroppedSealCodes { get; set; } = [];
}

/// <summary>How far the achievement rewards of a quest group have been received.</summary>
public sealed class QuestGroupAchievementDTO : Record
{
    public long Id { get; set; }
    public string QuestGroupCode { get; set; } = "";
    public string LatestReceivedAchievementCode { get; set; } = "";
}

/// <summary>A stage reward that has been received.</summary>
public sealed class QuestStageRewardDTO : Record
{
    public long Id { get; set; }
    public string QuestStageCode { get; set; } = "";
    public string QuestStageRewardCode { get; set; } = "";
}

/// <summary>What one run of a quest dropped.</summary>
public sealed class QuestResultDTO : Record
{
    public IReadOnlyList<RewardItem2DTO> Drops { get; init; } = [];
}

/// <summary>All that a quest can give.</summary>
public sealed class QuestRewardDTO : Record
{
    public IReadOnlyList<RewardItemDTO> Items { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> FirstClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> ClearRewards { get; init; } = [];
    public IReadOnlyList<RewardItemDTO> MissionRewards { get; init; } = [];
}

/// <summary>Another player's party that cleared a quest or a tower floor.</summary>
public sealed class QuestClearParty : Record
{
    public RankingPartyDTO ClearParty { get; init; } = new();
    public RankingDTO PlayerInfo { get; init; } = new();

    public static QuestClearParty Dummy() => new() { ClearParty = RankingPartyDTO.Dummy(), PlayerInfo = RankingDTO.Dummy() };
}

/// <summary>A story that the player has opened or read.</summary>
public sealed class StoryDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string StoryCode { get; set; } = "";
    public int Status { get; set; }
}
