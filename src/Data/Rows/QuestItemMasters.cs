namespace Tarvo.Data.Master;

/// <summary>What starting a quest costs; stamina is an item too.</summary>
public sealed class QuestRequiredItemMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}

/// <summary>What a quest may drop.</summary>
public sealed class QuestDropItemMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool IsHidden { get; init; } // not shown in the drop list
    public bool IsPickUp { get; init; }
}

/// <summary>What clearing a quest gives.</summary>
public sealed class QuestClearRewardMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool FirstOnlyFlag { get; init; }
    public bool IsHidden { get; init; }
    public bool IsPickUp { get; init; }
}
