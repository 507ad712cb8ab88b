namespace Tarvo.Server.State;

/// <summary>How far the player's missions are. One on which nothing has happened yet has no record.</summary>
public sealed class MissionsSection
{
    public ByTime<MissionDTO> Progress { get; set; } = [];

    /// <summary>The highest floor that was won, by tower.</summary>
    public Dictionary<string, long> Floors { get; set; } = [];
}
