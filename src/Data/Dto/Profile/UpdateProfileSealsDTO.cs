namespace Tarvo.Data.DTO;

/// <summary>Decorations of the profile, stored.</summary>
public sealed class UpdateProfileSealsDTO : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO> Missions => UserDataDTO?.Missions ?? [];
    public ProfileDTO? Profile => UserDataDTO?.Profile;
}
