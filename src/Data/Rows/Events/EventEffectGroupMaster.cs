namespace Tarvo.Data.Master;

/// <summary>The bonuses of an event during a period.</summary>
public sealed class EventEffectGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string EventCode { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}
