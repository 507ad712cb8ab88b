namespace Tarvo.Data.DTO;

/// <summary>The response to saving the profile's decorations.</summary>
public sealed class UpdateProfileSealsDTO : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO> Missions => UserDataDTO?.Missions ?? [];
    public ProfileDTO? Profile => UserDataDTO?.Profile;
}
