namespace Tarvo.Data.DTO;

/// <summary>The missions.</summary>
public sealed class MissionDTOs : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO>? Missions => UserDataDTO?.Missions;
}

/// <summary>Rewards of missions, taken.</summary>
public sealed class MissionCompleteResultDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<MissionDTO> Missions => UserDataDTO?.Missions ?? [];
    public IReadOnlyList<MissionDTO> CollectionMissions => UserDataDTO?.Missions ?? [];
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
}

/// <summary>A battle pass after buying levels or taking rewards.</summary>
public sealed class BattlePassDTOs : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
}

/// <summary>The top of the battle pass.</summary>
public sealed class BattlePassTopDataDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
    public BattlePassTopDTO BattlePassTop => UserDataDTO?.BattlePassTop ?? new();
}

/// <summary>The collection book.</summary>
public sealed class CollectionBookDTOs : RewardResponseBaseDTO
{
    public CollectionBookDTO ChangedCollectionBook => RewardDTO?.CollectionBook ?? new();
    public IReadOnlyList<MissionDTO> CollectionMissions => UserDataDTO?.Missions ?? [];
}
