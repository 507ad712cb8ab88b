namespace Tarvo.Data.Master;

/// <summary>A quest group in a set that an effect applies to.</summary>
public sealed class EventEffectQuestGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
}
