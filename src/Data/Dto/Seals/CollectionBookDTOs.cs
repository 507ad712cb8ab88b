/*
 * Adds the album from the reward and the missions from the user data.
 */
namespace Tarvo.Data.DTO;

public sealed class CollectionBookDTOs : RewardResponseBaseDTO
{
    public CollectionBookDTO ChangedCollectionBook => RewardDTO?.CollectionBook ?? new();
    public IReadOnlyList<MissionDTO> CollectionMissions => UserDataDTO?.Missions ?? [];
}
