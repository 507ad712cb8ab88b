namespace Tarvo.Data.Master;

/// <summary>A set of star missions for a quest.</summary>
public sealed class QuestMissionGroupMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
}
