namespace Tarvo.Server.State;

/// <summary>The player's progress in missions. One without progress has no record.</summary>
public sealed class MissionsSection
{
    public ByTime<MissionDTO> Progress { get; set; } = [];

    /// <summary>The highest floor won, by tower.</summary>
    public Dictionary<string, long> Floors { get; set; } = [];
}
