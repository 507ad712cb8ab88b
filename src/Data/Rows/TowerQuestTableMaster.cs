namespace Tarvo.Data.Master;

/// <summary>Which quest table a tower uses from a floor on.</summary>
public sealed class TowerQuestGroupMaster : Record
{
    public string Code { get; init; } = "";
    public string GroupCode { get; init; } = "";
    public int FromLevel { get; init; }
    public string TowerQuestTableCode { get; init; } = "";
}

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

/// <summary>The reward featured at a floor.</summary>
public sealed class TowerRewardPickUpMaster : Record
{
    public string TowerCode { get; init; } = "";
    public int Level { get; init; }
    public string ItemCode { get; init; } = "";
}
