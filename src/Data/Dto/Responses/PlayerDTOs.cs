namespace Tarvo.Data.DTO;

/// <summary>Stamina bought or restored by an item.</summary>
public sealed class PlayerResponseDTO : ResponseBaseDTO
{
    public PlayerDTO Player => UserDataDTO?.Player ?? new();
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}

/// <summary>The profile and all that can decorate it.</summary>
public sealed class ProfileModelDTO : ResponseBaseDTO
{
    public ProfileDTO? Profile => UserDataDTO?.Profile;
    public IReadOnlyList<TitleDTO> Titles => UserDataDTO?.Titles ?? [];
    public IReadOnlyList<IconFrameDTO> IconFrames => UserDataDTO?.IconFrames ?? [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds => UserDataDTO?.ProfileBackgrounds ?? [];
    public IReadOnlyList<LogoDTO> Logos => UserDataDTO?.Logos ?? [];
}

/// <summary>The emblem points.</summary>
public sealed class UpdateEmblemDTO : ResponseBaseDTO
{
    public EmblemPointDTO EmblemPoint => UserDataDTO?.EmblemPoint ?? new();
}

/// <summary>Decorations of the profile, stored.</summary>
public sealed class UpdateProfileSealsDTO : ResponseBaseDTO
{
    public IReadOnlyList<MissionDTO> Missions => UserDataDTO?.Missions ?? [];
    public ProfileDTO? Profile => UserDataDTO?.Profile;
}

/// <summary>The decoration of the home screen, stored.</summary>
public sealed class HomeSettingDTOs : ResponseBaseDTO
{
    public IReadOnlyList<HomeSealDTO> HomeSeals => UserDataDTO?.HomeSeals ?? [];
    public HomeSettingDTO HomeSetting => UserDataDTO?.HomeSetting ?? new();
}

/// <summary>The chat.</summary>
public sealed class MessageDTOs : ResponseBaseDTO
{
    public MessageAPIDTO MessageAPIs => UserDataDTO?.Messages ?? new();
}

/// <summary>The stamps, and those just granted.</summary>
public sealed class StampDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StampDTO> Stamps => UserDataDTO?.Stamps ?? [];
    public IReadOnlyList<StampDTO> Changes => RewardDTO?.Stamps ?? [];
}
