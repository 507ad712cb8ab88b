using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The top of an event.</summary>
public sealed class EventDTOs : ResponseBaseDTO
{
    public IReadOnlyList<QuestDTO>? Quests => UserDataDTO?.Quests;
    public IReadOnlyList<ContentsPointDTO>? ContentsPoints => UserDataDTO?.ContentsPoints;
    public IReadOnlyList<ContentsPointRewardDTO>? ContentsPointRewards => UserDataDTO?.ContentsPointRewards;
    public IReadOnlyList<GachaMaster>? GachaMasters => NotPreservationMaster?.GachaMasters;
    public IReadOnlyList<GachaButtonMaster>? GachaButtonMasters => NotPreservationMaster?.GachaButtonMasters;
    public IReadOnlyList<QuestRevisedStatusDTO> QuestRevisedStatuses => UserDataDTO?.QuestRevisedStatuses ?? [];
    public int MissionRewardReceivableCount => UserDataDTO?.EventTop.MissionRewardReceivableCount ?? 0;
}

/// <summary>An adventure map.</summary>
public sealed class AdventureDTO : ResponseBaseDTO;

/// <summary>The next quest of an adventure map, opened for gems.</summary>
public sealed class AdventureReleaseQuestDTO : ResponseBaseDTO
{
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
    public IReadOnlyList<QuestDTO> QuestDTOs => UserDataDTO?.Quests ?? [];
}

/// <summary>A reward for points, taken.</summary>
public sealed class ContentsPointRewardReceiveDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<ContentsPointRewardDTO> ContentsPointRewards => UserDataDTO?.ContentsPointRewards ?? [];
}
