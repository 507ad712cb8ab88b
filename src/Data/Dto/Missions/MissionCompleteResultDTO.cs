/*
 * Reads its lists from the response's user data on each access and gives an empty list where there
 * are none.
 */
namespace Tarvo.Data.DTO;

/// <summary>The response to claiming mission rewards.</summary>
public sealed class MissionCompleteResultDTO : RewardResponseBaseDTO
{
    public IReadOnlyList<MissionDTO> Missions => UserDataDTO?.Missions ?? [];
    public IReadOnlyList<MissionDTO> CollectionMissions => UserDataDTO?.Missions ?? [];
    public IReadOnlyList<BattlePassDTO> BattlePasses => UserDataDTO?.BattlePasses ?? [];
}
