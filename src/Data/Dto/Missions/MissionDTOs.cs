namespace Tarvo.Data.DTO;

/// <summary>The missions.</summary>
public sealed class MissionDTOs : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO>? Missions => UserDataDTO?.Missions;
}
