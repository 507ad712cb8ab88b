namespace Tarvo.Server.State;

/// <summary>What the player has drawn, and the points towards free choices.</summary>
public sealed class GachasSection
{
    public const int HistoryKept = 200;

    public List<GachaDTO> Gachas { get; set; } = [];
    public List<GachaCeilingDTO> Ceilings { get; set; } = [];
    public List<GachaCeilingItemDTO> CeilingItems { get; set; } = [];

    /// <summary>The newest first.</summary>
    public List<GachaLogDTO> History { get; set; } = [];
}
