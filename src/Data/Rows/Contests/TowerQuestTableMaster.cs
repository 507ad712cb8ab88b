namespace Tarvo.Data.Master;

/// <summary>One place in the cycle of quests that the floors go through.</summary>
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
