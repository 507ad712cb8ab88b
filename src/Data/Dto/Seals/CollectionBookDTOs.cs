namespace Tarvo.Data.DTO;

/// <summary>The collection book.</summary>
public sealed class CollectionBookDTOs : RewardResponseBaseDTO
{
    public CollectionBookDTO ChangedCollectionBook => RewardDTO?.CollectionBook ?? new();
    public IReadOnlyList<MissionDTO> CollectionMissions => UserDataDTO?.Missions ?? [];
}
