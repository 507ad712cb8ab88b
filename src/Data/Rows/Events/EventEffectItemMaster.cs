namespace Tarvo.Data.Master;

/// <summary>An item in a set that an effect applies to.</summary>
public sealed class EventEffectItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetItemCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
}
