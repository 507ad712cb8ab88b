namespace Tarvo.Server.State;

/// <summary>The player's progress in the towers. Those never entered are missing.</summary>
public sealed class TowersSection
{
    public List<TowerDTO> Towers { get; set; } = [];
}
