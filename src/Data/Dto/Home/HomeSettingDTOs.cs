namespace Tarvo.Data.DTO;

/// <summary>The response to saving the home screen's decoration.</summary>
public sealed class HomeSettingDTOs : ResponseBaseDTO
{
    public IReadOnlyList<HomeSealDTO> HomeSeals => UserDataDTO?.HomeSeals ?? [];
    public HomeSettingDTO HomeSetting => UserDataDTO?.HomeSetting ?? new();
}
