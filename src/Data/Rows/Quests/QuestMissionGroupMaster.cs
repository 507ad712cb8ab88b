namespace Tarvo.Data.Master;

/// <summary>The set of star missions that a quest names.</summary>
public sealed class QuestMissionGroupMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
}
