namespace Tarvo.Data.Master;

/// <summary>One quest group of a set.</summary>
public sealed class EventEffectQuestGroupMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string TargetQuestGroupCode { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
}
