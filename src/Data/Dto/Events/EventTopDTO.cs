namespace Tarvo.Data.DTO;

/// <summary>Mission rewards that wait on the top of an event.</summary>
public sealed class EventTopDTO : Record
{
    public int MissionRewardReceivableCount { get; init; }
}
