namespace Tarvo.Data.DTO;

/// <summary>The decoration of the home screen, stored.</summary>
public sealed class HomeSettingDTOs : ResponseBaseDTO
{
    public IReadOnlyList<HomeSealDTO> HomeSeals => UserDataDTO?.HomeSeals ?? [];
    public HomeSettingDTO HomeSetting => UserDataDTO?.HomeSetting ?? new();
}
