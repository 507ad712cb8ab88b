namespace Tarvo.Server.State;

/// <summary>How the player furnished the home screen.</summary>
public sealed class HomeSection
{
    public HomeSettingDTO Setting { get; set; } = new();
    public List<HomeSealDTO> Seals { get; set; } = [];
}
