namespace Tarvo.Server.State;

/// <summary>How far each tower was climbed; towers never entered are missing.</summary>
public sealed class TowersSection
{
    /// <summary>The game day that the daily counts are of.</summary>
    public DateOnly Day { get; set; }
    public List<TowerDTO> Towers { get; set; } = [];
}
