namespace Tarvo.Server.State;

/// <summary>The player's draws, and the points towards free choices, for each period of a gacha.</summary>
public sealed class GachasSection
{
    public const int HistoryKept = 200;

    public ByTime<GachaDTO> Draws { get; set; } = [];

    /// <summary>By ceiling, like the points that were turned into items after their period.</summary>
    public ByTime<int> Points { get; set; } = [];
    public ByTime<int> Exchanged { get; set; } = [];

    /// <summary>How often the player took each offer for points.</summary>
    public ByTime<int> Trades { get; set; } = [];

    /// <summary>Newest first.</summary>
    public List<GachaLogDTO> History { get; set; } = [];

    /// <summary>The key under which paid first draws are counted.</summary>
    public static string FirstDrawOf(string gachaCode) => gachaCode + " first";
}
