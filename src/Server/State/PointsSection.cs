namespace Tarvo.Server.State;

/// <summary>Points of events and contests, and the rewards taken for them.</summary>
public sealed class PointsSection
{
    public List<ContentsPointDTO> Points { get; set; } = [];

    /// <summary>The begin of the period that each of the points was gathered in.</summary>
    public Dictionary<string, string> Periods { get; set; } = [];
    public List<ContentsPointRewardDTO> Rewards { get; set; } = [];
}
