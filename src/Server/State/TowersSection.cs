namespace Tarvo.Server.State;

/// <summary>How far each tower was climbed; towers never entered are missing.</summary>
public sealed class TowersSection
{
    public List<TowerDTO> Towers { get; set; } = [];
}
