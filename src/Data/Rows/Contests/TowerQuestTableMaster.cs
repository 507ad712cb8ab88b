namespace Tarvo.Data.Master;

/// <summary>A position in the cycle of quests on the floors.</summary>
public sealed class TowerQuestTableMaster : Record
{
    public enum KIND
    {
        Normal = 1,
        Boss = 2,
    }

    public string GroupCode { get; init; } = "";
    public string Code { get; init; } = "";
    public KIND Kind { get; init; }
    public int Index { get; init; }
    public string QuestCode { get; init; } = "";
}
