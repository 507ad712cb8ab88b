namespace Tarvo.Data.Master;

/// <summary>A star mission of a quest. The server decides whether it is achieved; the client only displays it.</summary>
public sealed class QuestMissionMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string MissionGroupCode { get; init; } = "";
    public int Kind { get; init; }
    public int KindAmount { get; init; }
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public string Description { get; init; } = "";
}
