/*
 * Passes on the response's missions, or null without user data.
 */
namespace Tarvo.Data.DTO;

public sealed class MissionDTOs : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO>? Missions => UserDataDTO?.Missions;
}
