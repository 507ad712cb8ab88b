namespace Tarvo.Data.Master;

/// <summary>A set of quest groups that an effect applies to.</summary>
public sealed class EventEffectTargetQuestGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
}
