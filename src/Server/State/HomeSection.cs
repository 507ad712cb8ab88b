namespace Tarvo.Server.State;

/// <summary>The player's decoration of the home screen.</summary>
public sealed class HomeSection
{
    public HomeSettingDTO Setting { get; set; } = new();
    public List<HomeSealDTO> Seals { get; set; } = [];
}
