namespace Tarvo.Data.Master;

/// <summary>A set of items that an effect applies to.</summary>
public sealed class EventEffectTargetItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}
