namespace Tarvo.Server.State;

/// <summary>What the player has drawn, and the points towards free choices. Each time of a gacha has its own.</summary>
public sealed class GachasSection
{
    public const int HistoryKept = 200;

    public ByTime<GachaDTO> Draws { get; set; } = [];

    /// <summary>By ceiling; so are the points that have been turned into items since their time ended.</summary>
    public ByTime<int> Points { get; set; } = [];
    public ByTime<int> Exchanged { get; set; } = [];

    /// <summary>How often each offer for points was taken.</summary>
    public ByTime<int> Trades { get; set; } = [];

    /// <summary>The newest first.</summary>
    public List<GachaLogDTO> History { get; set; } = [];
}
