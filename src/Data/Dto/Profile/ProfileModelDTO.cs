namespace Tarvo.Data.DTO;

/// <summary>The profile and everything that can decorate it.</summary>
public sealed class ProfileModelDTO : ResponseBaseDTO
{
    public ProfileDTO? Profile => UserDataDTO?.Profile;
    public IReadOnlyList<TitleDTO> Titles => UserDataDTO?.Titles ?? [];
    public IReadOnlyList<IconFrameDTO> IconFrames => UserDataDTO?.IconFrames ?? [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds => UserDataDTO?.ProfileBackgrounds ?? [];
    public IReadOnlyList<LogoDTO> Logos => UserDataDTO?.Logos ?? [];
}
