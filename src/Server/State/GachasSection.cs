namespace Tarvo.Server.State;

/// <summary>What the player has drawn, and the points towards free choices.</summary>
public sealed class GachasSection
{
    public const int HistoryKept = 200;

    public List<GachaDTO> Gachas { get; set; } = [];
    public List<GachaCeilingDTO> Ceilings { get; set; } = [];
    public List<GachaCeilingItemDTO> CeilingItems { get; set; } = [];

    /// <summary>Points left from earlier times of a gacha, by ceiling: they buy nothing, and wait to be turned into items.</summary>
    public Dictionary<string, int> LeftPoints { get; set; } = [];

    /// <summary>The newest first.</summary>
    public List<GachaLogDTO> History { get; set; } = [];
}
