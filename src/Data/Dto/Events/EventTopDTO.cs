namespace Tarvo.Data.DTO;

/// <summary>The number of mission rewards that can be claimed on an event's top screen.</summary>
public sealed class EventTopDTO : Record
{
    public int MissionRewardReceivableCount { get; init; }
}
