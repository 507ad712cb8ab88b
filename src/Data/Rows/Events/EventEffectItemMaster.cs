namespace Tarvo.Data.Master;

/// <summary>One item of a set.</summary>
public sealed class EventEffectItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
}
